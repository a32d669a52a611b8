import { BANNER_SCREEN, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { ROOM_FOR_BUTTON } from '@/components/buttons/FloatingActionButton';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { MenuCard } from '@/components/layout/MenuCard';
import { useTabBar } from '@/components/layout/tabBar';
import { VirtualizedList } from '@/components/layout/VirtualizedList';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { navigate } from '@/foundation/navigation';
import { useAsked } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { Carousel } from './Carousel';
import { FollowerItem } from './FollowerItem';
import { GroupItem } from './GroupItem';
import {
  GET_ALL_POPULAR_GROUPS,
  GET_ALL_RECOMMENDED_GROUPS,
  GET_COMMUNITY_MEMBER_RECOMMENEDED,
} from './memberDocuments';
import { ofRecommended } from './members';
import { useGroups } from './useGroups';

const { COMMUNITY_DASHBOARD } = BANNER_SCREEN;
const NOTHING = {};

/** Where a parent finds groups and people. */
export function Discover() {
  const hideTabs = useTabBar();
  const recommended = useAsked(GET_ALL_RECOMMENDED_GROUPS, NOTHING);
  const members = useAsked(GET_COMMUNITY_MEMBER_RECOMMENEDED, NOTHING);
  const popular = useAsked(GET_ALL_POPULAR_GROUPS, NOTHING);
  const { categories } = useGroups();
  const queries = [recommended, members, popular];
  const hasFailed = queries.some((query) => query.hasFailed && !query.data && !query.isLoading);
  const seeAll = (show: 'recommended' | 'popular') => () => navigate('Recommend_groups', { show });

  return (
    <VirtualizedList onScroll={hideTabs} contentContainerStyle={styles.list}>
      <View style={styles.page}>
        <CustomSearch
          placeholder={localize('community.searchForGroups')}
          onPress={() => navigate('GroupMemberSearch', { navigateFrom: 'groupSearch' })}
        />
        <BannerComponent screen_name={COMMUNITY_DASHBOARD} section={Placement.TOP} />
        {hasFailed ? (
          <LoadFailed
            onRetry={() => {
              for (const query of queries) query.reload();
            }}
          />
        ) : (
          <>
            <Carousel
              title={localize('community.recommendedGroups')}
              rows={recommended.data?.community_group_getRecommeneded}
              renderCard={(group) => <GroupItem group={group} look="card" />}
              onSeeAll={seeAll('recommended')}
            />
            <Carousel
              title={localize('community.recommendedUsers')}
              rows={members.data?.community_member_getRecommeneded.map(ofRecommended)}
              renderCard={(member) => <FollowerItem member={member} look="card" />}
            />
            <Carousel
              title={localize('community.mostPopular')}
              rows={popular.data?.community_group_getPopular.results}
              renderCard={(group) => <GroupItem group={group} look="card" />}
              onSeeAll={seeAll('popular')}
            />
            {categories.length > 0 && (
              <MenuCard
                title={localize('community.exploreCommunities')}
                items={categories.map(({ id: categoryId, name, groups }) => ({
                  title: name,
                  category: localize('community.groupsNumber', { count: groups.length }),
                  onPress: () => navigate('Recommend_groups', { categoryId }),
                }))}
              />
            )}
          </>
        )}
        <BannerComponent screen_name={COMMUNITY_DASHBOARD} section={Placement.BOTTOM} />
      </View>
    </VirtualizedList>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: ROOM_FOR_BUTTON },
  page: { paddingHorizontal: RfW(16), gap: RfH(20) },
});
