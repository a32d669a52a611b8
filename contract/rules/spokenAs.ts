import { plainLetters } from './names';

/** What stands in names for the letters of Hindi: मिया is Mia, and विहान Vihaan. */
const LATIN = {
  'आइ ाइ आय ाय': 'i y ai ay aay',
  अ: 'a e u',
  'आ ा': 'a aa',
  'इ ई': 'i ee e y',
  'ि ी': 'i ii e ee ie y ey',
  'उ ऊ ु ू': 'u oo',
  'ऋ ृ': 'ri',
  'ए े': 'a e ai ay ei ey',
  'ऐ ै ऍ ॅ': 'a e ai ay',
  'ओ औ ऑ ो ौ ॉ': 'o oo ow au aw',
  'ं': 'n m',
  'क ख': 'k kk kh c cc ck q',
  'ग घ': 'g gg gh',
  'च छ': 'ch chh',
  'ज झ': 'j jj jh g z zz s',
  'ट ठ त थ': 't tt th tth',
  'ड ढ द ध': 'd dd dh ddh',
  'ङ ञ ण न': 'n nn hn',
  'प फ': 'p pp ph f ff',
  'ब भ': 'b bb bh',
  म: 'm mm',
  य: 'y i ',
  र: 'r rr',
  ल: 'l ll',
  व: 'v w',
  'श ष': 'sh s ss ch c',
  स: 's ss c',
  ह: 'h',
  // A vowel that Hindi doesn't write, within a word and at its end
  '~': ' a e i o u',
  '.': ' a',
};
const latin = new Map(
  Object.entries(LATIN).flatMap(([sounds, written]) =>
    sounds.split(' ').map((sound): [string, string[]] => [sound, written.split(' ')]),
  ),
);
/** Each by itself: a consonant without a sign of its own has a vowel behind it, which is heard or not. */
const soundsOf = (word: string) =>
  plainLetters(word)
    .replace(/[क-ह]$/, '$&.')
    .replace(/[क-ह](?![ा-्.])/g, '$&~')
    .replaceAll('्', '')
    .match(/[आा][इय]|./g) ?? [];

/** They stand in every second question, and sound like Kia, Kai and Farah. */
const SMALL = new Set(['क्या', 'के', 'कई', 'पर', 'हम', 'बाद', 'जो']);

/** At the end of a name: Noah, Alice. */
const SILENT = ['', 'h', 'e'];

/** Whether a word in Hindi letters is how somebody would write this name. */
export function isSpokenAs(word: string, name: string) {
  if (SMALL.has(word)) return false;
  const letters = plainLetters(name)
    .replaceAll('x', 'ks')
    .replace(/ch(?=[lr])/g, 'k');
  /** Where in the name one may be after the sounds so far. */
  let places = [0];
  for (const sound of soundsOf(word)) {
    const written = latin.get(sound) ?? [];
    const next = places.flatMap((at) =>
      written.filter((part) => letters.startsWith(part, at)).map((part) => at + part.length),
    );
    places = [...new Set(next)];
  }
  return places.some((at) => SILENT.includes(letters.slice(at)));
}
