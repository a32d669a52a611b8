/** Those that the head of the page names: they have been on their way since before the first script. */
export const fontsOfPage = (): Promise<unknown> => Promise.all([...document.fonts].map((font) => font.load()));

/** The head of the page names them, and the start has waited for them. */
export const useFontFiles = (_files: object) => true;

const DEVANAGARI = ['क', 'ण', 'ई'];
const FACES = { Regular: 'Regular', Medium: 'Regular', SemiBold: 'SemiBold', Bold: 'SemiBold' };

/** Phones have letters for Hindi, some computers don't: there ours join the app's type as soon as a text needs them. */
export function completeFonts() {
  const pen = document.createElement('canvas').getContext('2d');
  const widths = new Set(DEVANAGARI.map((letter) => pen?.measureText(letter).width));
  if (widths.size > 1) return; // what is missing is drawn as one and the same box
  for (const [weight, file] of Object.entries(FACES)) {
    const source = `url(/fonts/NotoSans-${file}.ttf)`;
    document.fonts.add(new FontFace(`Outfit-${weight}`, source, { unicodeRange: 'U+900-97F, U+200C-200D, U+25CC' }));
  }
}
