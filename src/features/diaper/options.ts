import { DIAPER_CONSISTENCY, DIAPER_TEXTURE, DIAPER_TYPE, SKIN_RASH } from '@contract/codes';

export const titleList = [
  { id: 1, title: 'Wet', translationKey: 'enum.diaperTitleList.wet', value: DIAPER_TYPE.WET },
  { id: 2, title: 'Dirty', translationKey: 'enum.diaperTitleList.dirty', value: DIAPER_TYPE.DIRTY },
  { id: 3, title: 'Mixed', translationKey: 'enum.diaperTitleList.mixed', value: DIAPER_TYPE.MIXED },
  { id: 4, title: 'Dry', translationKey: 'enum.diaperTitleList.dry', value: DIAPER_TYPE.DRY },
];

/** Rows whose stored value is their title. */
const titled = (list: string, titles: Record<string, string>) =>
  Object.values(titles).map((title, at) => ({
    id: at + 1,
    title,
    value: title,
    translationKey: `enum.${list}.${title.toLowerCase()}`,
  }));

export const consistencyList = titled('consistencyList', DIAPER_CONSISTENCY);

export const textureList = titled('textureList', DIAPER_TEXTURE);

export const rashList = titled('rashList', SKIN_RASH);
