import { DIAPER_CONSISTENCY, DIAPER_TEXTURE, DIAPER_TYPE, SKIN_RASH } from '@contract/codes';

export const titleList = [
  { title: 'Wet', translationKey: 'enum.diaperTitleList.wet', value: DIAPER_TYPE.WET },
  { title: 'Dirty', translationKey: 'enum.diaperTitleList.dirty', value: DIAPER_TYPE.DIRTY },
  { title: 'Mixed', translationKey: 'enum.diaperTitleList.mixed', value: DIAPER_TYPE.MIXED },
  { title: 'Dry', translationKey: 'enum.diaperTitleList.dry', value: DIAPER_TYPE.DRY },
];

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
