import type { BabyName } from '@contract/babyNames';
import { useDispatch } from 'react-redux';
import { isAmong, useMark } from '@/foundation/store/marks';
import { perform } from '@/foundation/store/routine';
import { useQuery } from '@/foundation/store/useQuery';
import { deleteBabyNameFavourite, getFavouriteBabyNames, makeBabyNameFavourite } from './calls';

/** The names that the user likes, the last one at the end: the same list behind every heart. */
export function useFavouriteNames() {
  const { data, ...query } = useQuery(getFavouriteBabyNames, {}, { marks: 'babyName' });
  return { marked: data?.results, ...query };
}

export function useNameMark({ slug: babyName }: BabyName) {
  const dispatch = useDispatch();
  const isKnown = isAmong(useFavouriteNames(), ({ slug }) => slug === babyName);
  return useMark(`babyName ${babyName}`, isKnown, (isMarked) => {
    const change = isMarked ? makeBabyNameFavourite : deleteBabyNameFavourite;
    return perform(dispatch, change({ data: { babyName } }), { quiet: true });
  });
}
