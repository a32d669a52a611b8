import type { BabyName } from '@contract/babyNames';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { learnt, questionOf } from '@/foundation/store/answers';
import { perform } from '@/foundation/store/routine';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { deleteBabyNameFavourite, getFavouriteBabyNames, makeBabyNameFavourite } from './calls';

const QUESTION = questionOf(getFavouriteBabyNames, {});

type Favourites = { results: BabyName[] };

/** The names that the user likes, the last one at the end: the same list for every heart. */
export function useFavouriteNames() {
  const dispatch = useDispatch();
  const { data, hasFailed, reload } = useQuery(getFavouriteBabyNames, {});
  const favourites = data?.results;

  /** Hearts answer the finger at once, and go back when the server doesn't hear of it. */
  const mark = useCallback(
    async (name: BabyName, isLiked: boolean) => {
      const show = (isOn: boolean) =>
        dispatch(
          learnt<Favourites>(QUESTION, ({ data }) => {
            if (!data) return {}; // not known yet: it comes with the answer
            const others = data.results.filter(({ slug }) => slug !== name.slug);
            return { data: { results: isOn ? [...others, name] : others } };
          }),
        );
      show(isLiked);
      const change = isLiked ? makeBabyNameFavourite : deleteBabyNameFavourite;
      const { ok } = await perform(dispatch, change({ data: { babyName: name.slug } }), { quiet: true });
      if (ok) return;
      show(!isLiked);
      showToast({ text1: localize('baby.babyNames.notMarked') });
    },
    [dispatch],
  );
  const isFavourite = ({ slug }: BabyName) => !!favourites?.some((name) => name.slug === slug);
  return { favourites, isFavourite, mark, hasFailed, reload };
}
