import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ChipRow } from '@/components/choices/ChipRow';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { ListEnd } from '@/components/waiting/ListEnd';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { getAppEnquiry, LATEST_REQUESTS } from '@/features/helpCentre/calls';
import { navigate } from '@/foundation/navigation';
import { usePages } from '@/foundation/store/usePages';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { ServiceRequestItem } from './ServiceRequestItem';

const STATES = [
  { id: 'all', title: 'helpCenter.all', isClosed: undefined },
  { id: 'open', title: 'helpCenter.inProgress', isClosed: false },
  { id: 'closed', title: 'helpCenter.closed', isClosed: true },
] as const;
type State = (typeof STATES)[number];

/** What the user has asked the support, newest first. */
export default function ServiceRequestList() {
  const [{ id, isClosed }, show] = useState<State>(STATES[0]);
  const requests = usePages(getAppEnquiry, (page) => ({
    data: { ...page, sortBy: 'createdDate', sortOrder: 1, isClosed },
  }));
  const { items, isLoading, hasFailed, reload, paging } = requests;
  const countOf = useCounts();

  const empty = () => {
    if (isLoading) return <ListViewSkeleton lines={4} height={RfH(150)} />;
    if (hasFailed) return <LoadFailed onRetry={reload} />;
    return (
      <ActivityPlaceholder
        placeHolderMainImage={images.service_not_found}
        titleText={localize(isClosed === undefined ? 'helpCenter.noRequestFound' : 'helpCenter.noneOfThese')}
        subTitleText={isClosed === undefined ? localize('helpCenter.thereAreNoRequest') : ''}
      />
    );
  };
  return (
    <Screen
      scrolls={false}
      header={<CustomHeader titleText={localize('helpCenter.serviceProgress')} />}
      footer={
        <RoundedButton title={localize('helpCenter.raiseRequest')} onPress={() => navigate('RaiseRequest', {})} />
      }
    >
      <FlatList
        data={items}
        keyExtractor={(item) => item.id}
        {...paging}
        ListHeaderComponent={
          <ChipRow
            isInMargins
            label={localize('helpCenter.serviceProgress')}
            items={STATES.map((state) => ({ value: state.id, title: `${localize(state.title)}${countOf(state)}` }))}
            selected={id}
            onPress={(next) => show(STATES.find((state) => state.id === next)!)}
          />
        }
        renderItem={({ item }) => (
          <ServiceRequestItem
            item={item}
            onPress={() => navigate('ServiceRequestDetails', { appInquiryId: item.id })}
          />
        )}
        ListEmptyComponent={empty}
        ListFooterComponent={<ListEnd list={requests} />}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

/** They stay while another part of the list comes. */
function useCounts() {
  const { data } = useQuery(getAppEnquiry, LATEST_REQUESTS);
  return ({ isClosed }: State) => {
    if (!data) return '';
    const counted = data.countSummary.filter(({ is_closed }) => isClosed === undefined || is_closed === isClosed);
    return ` (${counted.reduce((sum, { count }) => sum + count, 0)})`;
  };
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: RfW(16), paddingVertical: RfH(8), gap: RfH(14) },
});
