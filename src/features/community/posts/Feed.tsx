import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { userSelector } from '@/foundation/app/selectors';
import { navigate } from '@/foundation/navigation';
import { graphqlOutdated } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import {
  GET_COMMUNITY_POST_GET_FAVOURITES,
  GET_COMMUNITY_POST_GETMYFEED,
  GET_COMMUNITY_POST_SEARCH,
} from '../documents';
import { FilterOptions } from '../options';
import { PostList } from './PostList';
import { Views } from './Views';

/** What the groups and members that a parent has chosen write, and other ways to look at it. */
export function Feed() {
  const { id: userId } = useSelector(userSelector);
  const [shown, show] = useState<(typeof FilterOptions)[number]['id']>('forYou');
  const dispatch = useDispatch();
  /** Whoever presses it wants to see what is new, also where it is open already. */
  function open(next: typeof shown) {
    show(next);
    dispatch(
      graphqlOutdated(GET_COMMUNITY_POST_GETMYFEED, GET_COMMUNITY_POST_SEARCH, GET_COMMUNITY_POST_GET_FAVOURITES),
    );
  }
  return (
    <PostList
      of={shown === 'favourites' ? { show: shown, userId } : { show: shown }}
      header={<CustomSearch placeholder={localize('community.searchInPosts')} onPress={() => navigate('SearchPost')} />}
      pinned={<Views views={FilterOptions} shown={shown} onPress={open} />}
    />
  );
}
