import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { navigate } from '@/foundation/navigation';
import { useAsked } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { GroupList } from './GroupList';
import { GET_ALL_POPULAR_GROUPS, GET_ALL_RECOMMENDED_GROUPS } from './memberDocuments';
import { useGroups } from './useGroups';

const NOTHING = {};

/** The groups of a category, those that suit newcomers, the largest, or all. */
export default catchError(function GroupListScreen() {
  const { show, categoryId } = useParams<'Recommend_groups'>();
  const all = useGroups();
  const recommended = useAsked(GET_ALL_RECOMMENDED_GROUPS, show === 'recommended' ? NOTHING : undefined);
  const popular = useAsked(GET_ALL_POPULAR_GROUPS, show === 'popular' ? NOTHING : undefined);
  const category = all.categories.find(({ id }) => id === categoryId);
  const { title, groups, hasFailed, isLoading, reload } = {
    recommended: {
      ...recommended,
      title: localize('community.recommendedGroups'),
      groups: recommended.data?.community_group_getRecommeneded,
    },
    popular: {
      ...popular,
      title: localize('community.mostPopular'),
      groups: popular.data?.community_group_getPopular.results,
    },
    all: { ...all, title: category?.name ?? localize('community.groups'), groups: category?.groups ?? all.groups },
  }[show ?? 'all'];
  return (
    <Screen
      scrolls={false}
      header={
        <CustomHeader
          titleText={title}
          rightIcon="search"
          rightLabel={localize('community.searchGroups')}
          onPressRight={() => navigate('GroupMemberSearch', { navigateFrom: 'groupSearch' })}
        />
      }
    >
      <GroupList groups={groups} empty="community.noResults" hasFailed={hasFailed && !isLoading} reload={reload} />
    </Screen>
  );
});
