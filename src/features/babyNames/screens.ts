import { screen } from '@/components/screen';
import type { BabyNameFilterRecord } from './filters';

interface ListParams {
  /** The first letter. */
  selectedAlphabate?: string;
  filterItem?: BabyNameFilterRecord;
  isOpenFilterModal?: boolean;
  /** Somebody is about to type. */
  isSearching?: boolean;
}

export const screens = {
  BABY_NAMES: screen(() => import('./BabyNamesScreen')),
  BABY_NAMES_LIST: screen<ListParams>(() => import('./BabyNamesListScreen')),
  BABY_NAMES_DETAILS: screen<{ babySlug: string }>(() => import('./BabyNamesDetailScreen'), ['babySlug']),
  BABY_NAMES_TYPE: screen<{ key: string }>(() => import('./BabyNameTypeListScreen'), ['key']),
  BABY_NAMES_FAVOURITE: screen(() => import('./BabyNamesFavouriteList')),
};
