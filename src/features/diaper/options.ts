import { DIAPER_CONSISTENCY, DIAPER_TEXTURE, DIAPER_TYPE, SKIN_RASH } from '@contract/codes';
import { optionText } from '@/features/activities/options';
import { colors } from '@/foundation/theme';

export const titleList = [
  { title: 'Wet', translationKey: 'enum.diaperTitleList.wet', value: DIAPER_TYPE.WET },
  { title: 'Dirty', translationKey: 'enum.diaperTitleList.dirty', value: DIAPER_TYPE.DIRTY },
  { title: 'Mixed', translationKey: 'enum.diaperTitleList.mixed', value: DIAPER_TYPE.MIXED },
  { title: 'Dry', translationKey: 'enum.diaperTitleList.dry', value: DIAPER_TYPE.DRY },
];

/** Of the stool. */
export const colorList = [
  { value: colors.DiaperChangeColor1, title: 'diaper.color.mustard' },
  { value: colors.DiaperChangeColor2, title: 'diaper.color.orange' },
  { value: colors.DiaperChangeColor3, title: 'diaper.color.brown' },
  { value: colors.DiaperChangeColor4, title: 'diaper.color.darkBrown' },
  { value: colors.DiaperChangeColor5, title: 'diaper.color.olive' },
  { value: colors.DiaperChangeColor6, title: 'diaper.color.redBrown' },
  { value: colors.DiaperChangeColor7, title: 'diaper.color.green' },
];

export const colorText = (color?: string) => optionText(colorList, color);

/** Rows whose stored value is their title. */
const titled = (list: string, titles: Record<string, string>) =>
  Object.values(titles).map((title) => ({
    title,
    value: title,
    translationKey: `enum.${list}.${title.toLowerCase()}`,
  }));

export const consistencyList = titled('consistencyList', DIAPER_CONSISTENCY);

export const textureList = titled('textureList', DIAPER_TEXTURE);

export const rashList = titled('rashList', SKIN_RASH);
