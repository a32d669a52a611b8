import type { Baby } from '@contract/babies';
import { BANNER_SCREEN, BANNER_PLACEMENT as Placement } from '@contract/codes';
import type { Day } from '@contract/types';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { FloatingActionButton, ROOM_FOR_BUTTON } from '@/components/buttons/FloatingActionButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { keyOf } from '@/components/dates/calendarDays';
import { DayBar } from '@/components/dates/DayBar';
import { useDay } from '@/components/dates/useDay';
import { useToday } from '@/components/dates/useToday';
import { Screen } from '@/components/layout/Screen';
import { useTabBar } from '@/components/layout/tabBar';
import { useParams } from '@/components/navigation';
import { Icon } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { setIsShowActivityModal } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { CalendersTimeline } from './CalendersTimeline';
import { type CalendarFilter, calenderFilterOptions, ofDay, shownOf } from './reminders';
import { useReminders } from './useReminders';

const SCREEN = BANNER_SCREEN.CALENDAR_DASHBOARD;

/** What is planned for the baby: visits, events, medicines and vaccinations of a day, and on which days there are any. */
export default function CalenderDashboard() {
  const baby = useSelector(babyDetailSelector);
  const { selectedDateForCalender: asked } = useParams<'Calender'>();
  return <Calendar key={`${baby.id} ${asked}`} baby={baby} first={asked ? keyOf(asked) : undefined} />;
}

function Calendar({ baby, first }: { baby: Baby; first?: Day }) {
  const dispatch = useDispatch();
  const onScroll = useTabBar();
  const today = useToday();
  const [day, show] = useDay(first);
  const [filter, setFilter] = useState<CalendarFilter>('all');
  const [hidesCompleted, setHidesCompleted] = useState(false);
  const { items, hasFailed, reload } = useReminders(baby, day);

  const shown = shownOf(items ?? [], filter, hidesCompleted);
  const ofThisDay = ofDay(shown, day);
  const isNarrowed = ofThisDay.length < ofDay(items ?? [], day).length;
  const add = () => dispatch(setIsShowActivityModal({ isShowModal: true, screen: 'calendar' }));
  function showAll() {
    setFilter('all');
    setHidesCompleted(false);
  }
  return (
    <Screen
      scrolls={false}
      header={
        <CustomDynamicHeaderForBaby
          subHeaderExist
          babyDetails={baby}
          customActivityImage={images.custom_calender}
          subHeaderTitle={localize('calender.calender')}
          subHeaderText={localize('calender.ofBaby', { babyName: baby.firstName })}
        />
      }
    >
      <ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <DayBar day={day} onDay={show} marked={shown.map(({ date }) => keyOf(date))} />
        <CustomText {...type.section} role="heading">
          {localize('calender.yourRemindersFor', { date: formatDate(day, 'D MMMM') })}
        </CustomText>
        <View style={styles.choices}>
          <Filter value={filter} onChange={setFilter} />
          <HideCompleted value={hidesCompleted} onChange={setHidesCompleted} />
        </View>
        {!items && baby.id ? (
          hasFailed ? (
            <LoadFailed onRetry={reload} />
          ) : (
            <ListViewSkeleton lines={4} height={RfH(62)} />
          )
        ) : ofThisDay.length ? (
          <CalendersTimeline reminders={ofThisDay} day={day} baby={baby} />
        ) : (
          <View style={styles.empty}>
            <CustomText {...type.quiet} style={styles.center}>
              {localize(isNarrowed ? 'calender.noneOfThese' : 'calender.nothingPlanned', { babyName: baby.firstName })}
            </CustomText>
            {(isNarrowed || day >= today) && (
              <RoundedButton
                look="outline"
                title={localize(isNarrowed ? 'calender.showAll' : 'calender.plan')}
                onPress={isNarrowed ? showAll : add}
              />
            )}
          </View>
        )}
        <View style={styles.end} />
        <BannerComponent screen_name={SCREEN} section={Placement.TOP} />
        <BannerComponent screen_name={SCREEN} section={Placement.BOTTOM} />
      </ScrollView>
      <FloatingActionButton label={localize('calender.plan')} onPress={add} />
      <NotificationActionPopup isUsedForTriggerPopup screenName={SCREEN} />
    </Screen>
  );
}

interface ChoiceProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

function Filter({ value, onChange }: ChoiceProps<CalendarFilter>) {
  const [isOpen, setOpen] = useState(false);
  const items = calenderFilterOptions.map((option) => ({ value: option.value, title: localize(option.title) }));
  return (
    <>
      <Touch onPress={() => setOpen(true)} aria-expanded={isOpen} style={styles.choice}>
        <CustomText {...type.value}>{items.find((item) => item.value === value)!.title}</CustomText>
        <Icon name="chevron-down" size={18} color={tones.quiet} />
      </Touch>
      <OnSelectModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={localize('calender.show')}
        items={items}
        value={value}
        onSelect={(item) => onChange(item.value)}
      />
    </>
  );
}

const HideCompleted = ({ value, onChange }: ChoiceProps<boolean>) => (
  <Touch role="checkbox" aria-checked={value} onPress={() => onChange(!value)} style={styles.choice}>
    <View style={[styles.box, value && styles.checked]}>
      {value && <Icon name="check" size={15} color={colors.white} strokeWidth={3} />}
    </View>
    <CustomText {...type.body}>{localize('calender.hideCompleted')}</CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  page: { gap: RfH(10), paddingHorizontal: RfW(16), paddingBottom: ROOM_FOR_BUTTON },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  choice: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), minHeight: 44 },
  box: {
    width: 22,
    height: 22,
    borderRadius: 7,
    borderWidth: 1.5,
    borderColor: tones.quiet,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: colors.primary, borderColor: colors.primary },
  empty: { gap: RfH(14), paddingVertical: RfH(20) },
  center: { textAlign: 'center' },
  end: { height: RfH(6) },
});
