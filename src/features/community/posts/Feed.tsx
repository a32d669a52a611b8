import { useState } from 'react';
import { useSelector } from 'react-redux';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { userSelector } from '@/foundation/app/selectors';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { FilterOptions } from '../options';
import { PostList } from './PostList';
import { Views } from './Views';

/** What the groups and members that a parent has chosen write, and other ways to look at it. */
export function Feed() {
  const { id: userId } = useSelector(userSelector);
  const [shown, show] = useState<(typeof FilterOptions)[number]['id']>('forYou');
  return (
    <PostList
      of={shown === 'favourites' ? { show: shown, userId } : { show: shown }}
      header={<CustomSearch placeholder={localize('community.searchInPosts')} onPress={() => navigate('SearchPost')} />}
      pinned={<Views views={FilterOptions} shown={shown} onPress={show} />}
    />
  );
}
