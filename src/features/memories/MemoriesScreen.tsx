import { BANNER_SCREEN, FAQ_MODULE, BANNER_PLACEMENT as Placement, POPUP_SCREEN } from '@contract/codes';
import type { Memory } from '@contract/memories';
import type { Id } from '@contract/types';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { FloatingActionButton, ROOM_FOR_BUTTON } from '@/components/buttons/FloatingActionButton';
import { IconButton } from '@/components/buttons/IconButton';
import { FilterChips } from '@/components/choices/FilterChips';
import { helpMenu } from '@/components/dialogs/MoreOptionCardWithIcon';
import { Screen } from '@/components/layout/Screen';
import { useTabBar } from '@/components/layout/tabBar';
import { useChosen } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { formatDate } from '@/foundation/dates';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { navigate } from '@/foundation/navigation';
import { useLastKnown } from '@/foundation/store/useLastKnown';
import { usePages } from '@/foundation/store/usePages';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { searchMemories } from './calls';
import { EmptyMemories } from './EmptyMemories';
import { Filters } from './Filters';
import { type MemoryFilters, type Period, searchOf, startOf } from './filters';
import { MemoriesCard } from './MemoriesCard';
import { PeriodChooser } from './PeriodChooser';

const PAGE = 10;

/** The album of a baby, newest first; by year and month, or by what it is about. */
export default function MemoriesScreen() {
  const baby = useBabyOfScreen();
  const [filters, setFilters] = useChosen<MemoryFilters>('filters', {});
  const [period, setPeriod] = useChosen<Period | undefined>('period', undefined);
  const [isFiltering, setFiltering] = useState(false);
  const list = usePages(
    searchMemories,
    (page) => (baby.id ? { data: { ...searchOf(baby.id, filters, period), ...page } } : undefined),
    PAGE,
  );
  const album = useRef<FlatList<Memory>>(null);
  const onScroll = useTabBar();
  const { data, items, isLoading, hasFailed } = list;
  // A new memory isn't to be looked for. What lies below another page can't be scrolled.
  const isFocused = useIsFocused();
  const newest = useRef<Id>(undefined);
  useEffect(() => {
    if (!isFocused || newest.current === items[0]?.id) return;
    newest.current = items[0]?.id;
    album.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isFocused, items[0]?.id]);
  /** Of the whole album: the ways through it stay while a part of it loads. */
  const total = useLastKnown(baby.id, data?.totalCount);

  const open = (memory: Memory) => navigate('MemoryDetailScreen', { editData: memory, babyDetails: baby });
  const add = () => navigate('Memories_Add_Edit', { babyDetails: baby, selectedDate: period && startOf(period, baby) });
  function toggleCalendar() {
    setPeriod(period ? undefined : { year: new Date().getFullYear() });
    if (period) setFilters({});
  }
  const showAll = () => {
    setFilters({});
    setPeriod(undefined);
  };
  const banner = (section: string) => (
    <BannerComponent screen_name={BANNER_SCREEN.MEMORIES_DASHBOARD} section={section} />
  );
  const isFiltered = Object.values(filters).some(Boolean);
  return (
    <Screen
      scrolls={false}
      header={
        <CustomDynamicHeaderForBaby
          subHeaderExist
          babyDetails={baby}
          activityType={Type.MEMORIES}
          subHeaderTitle={localize('common.memories')}
          dataForMoreOption={helpMenu({ module: FAQ_MODULE.MEMORIES, subModule: Type.MEMORIES })}
        />
      }
    >
      {!!total && <FloatingActionButton onPress={add} label={localize('memories.addMemory')} />}
      <FlatList
        ref={album}
        {...list.paging}
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <MemoriesCard item={item} baby={baby} onPress={open} onMarked={filters.isFavourite && list.reload} />
        )}
        onScroll={(event) => {
          list.paging.onScroll?.(event);
          onScroll(event);
        }}
        scrollEventThrottle={16}
        initialNumToRender={3}
        maxToRenderPerBatch={4}
        windowSize={7}
        onRefresh={list.reload}
        refreshing={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
        ListHeaderComponent={
          <View style={styles.parts}>
            {!!total && (
              <View style={styles.head}>
                <CustomText {...type.page} role="heading" style={styles.count}>
                  {data && localize('memories.count', { count: data.pagination.totalCount })}
                </CustomText>
                <IconButton
                  icon="list-filter"
                  label={localize('memories.filters')}
                  color={colors.primary}
                  size={23}
                  circle={44}
                  backgroundColor={isFiltered ? tones.tint : undefined}
                  onPress={() => setFiltering(true)}
                />
                <IconButton
                  icon="calendar-days"
                  label={localize(period ? 'memories.closeCalendar' : 'common.calendar')}
                  color={colors.primary}
                  size={23}
                  circle={44}
                  backgroundColor={period ? tones.tint : undefined}
                  onPress={toggleCalendar}
                />
              </View>
            )}
            {period && <PeriodChooser dob={baby.dob} period={period} onChange={setPeriod} />}
            <SetFilters filters={filters} hasPeriod={!!period} onChange={setFilters} />
            {items.length > 0 && banner(Placement.TOP)}
          </View>
        }
        ListEmptyComponent={
          isLoading || !data ? (
            hasFailed && !isLoading ? (
              <LoadFailed onRetry={list.reload} />
            ) : (
              <ListViewSkeleton lines={3} height={RfH(280)} />
            )
          ) : (
            <EmptyMemories baby={baby} isFiltered={data.totalCount > 0} add={add} showAll={showAll} />
          )
        }
        ListFooterComponent={
          items.length > 0 ? (
            <View style={styles.parts}>
              {isLoading && list.hasMore && <ListViewSkeleton lines={1} height={RfH(280)} />}
              {hasFailed && <LoadFailed text={localize('activity.couldNotLoadMore')} onRetry={list.more} />}
              {!list.hasMore && banner(Placement.BOTTOM)}
            </View>
          ) : null
        }
      />
      <Filters
        visible={isFiltering}
        onClose={() => setFiltering(false)}
        baby={baby}
        filters={filters}
        hasPeriod={!!period}
        onApply={setFilters}
      />
      <NotificationActionPopup isUsedForTriggerPopup screenName={POPUP_SCREEN.MEMORIES} />
    </Screen>
  );
}

interface SetFiltersProps {
  filters: MemoryFilters;
  hasPeriod: boolean;
  onChange: (filters: MemoryFilters) => void;
}

/** Each filter that is set, to be taken off by a press. */
function SetFilters({ filters, hasPeriod, onChange }: SetFiltersProps) {
  const { from, until, category, isFavourite, oldestFirst } = filters;
  const set = [
    !hasPeriod && from && { key: 'from', title: localize('memories.fromDate', { date: formatDate(from) }) },
    !hasPeriod && until && { key: 'until', title: localize('memories.untilDate', { date: formatDate(until) }) },
    category && { key: 'category', title: category.name },
    isFavourite && { key: 'isFavourite', title: localize('memories.favourites') },
    oldestFirst && { key: 'oldestFirst', title: localize('memories.dateOldestFirst') },
  ].filter((one) => !!one);
  return <FilterChips filters={set} onRemove={(key) => onChange({ ...filters, [key]: undefined })} />;
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: RfW(16), paddingBottom: ROOM_FOR_BUTTON, gap: RfH(14) },
  parts: { gap: RfH(10) },
  head: { flexDirection: 'row', alignItems: 'center', gap: RfW(4) },
  count: { flex: 1 },
});
