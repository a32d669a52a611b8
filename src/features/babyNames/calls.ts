import { call } from '@/foundation/store/call';

const A_DAY = 24 * 60 * 60 * 1000;

export const babyNameSearch = call('BABY_NAMES/BABY_NAME_SEARCH', 'POST /baby-name/search', { goodFor: A_DAY });
export const getBabyNameDetails = call('BABY_NAMES/GET_BABY_NAME_DETAILS', 'GET /baby-name/{slug}', { goodFor: A_DAY });
export const getBabyNameMetaInfo = call('BABY_NAMES/GET_BABY_NAME_META_INFO', 'GET /baby-name/metaInfo', {
  isKept: true,
  goodFor: 7 * A_DAY,
});

const SHOWS_FAVOURITES = ['GET /baby-name/favourite'] as const;
export const getFavouriteBabyNames = call('BABY_NAMES/GET_FAVOURITE_BABY_NAMES', 'GET /baby-name/favourite', {
  isKept: true,
});
export const makeBabyNameFavourite = call('BABY_NAMES/MAKE_BABY_NAME_FAVOURITE', 'POST /baby-name/favourite', {
  outdates: [...SHOWS_FAVOURITES],
});
export const deleteBabyNameFavourite = call('BABY_NAMES/DELETE_BABY_NAME_FAVOURITE', 'DELETE /baby-name/favourite', {
  outdates: [...SHOWS_FAVOURITES],
});
