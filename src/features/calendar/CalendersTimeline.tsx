import type { Baby } from '@contract/babies';
import type { CalendarItem } from '@contract/calendar';
import type { Day } from '@contract/types';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { keyOf } from '@/components/dates/calendarDays';
import { useNow } from '@/components/dates/useNow';
import { Separator } from '@/components/layout/FormRows';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { kindOf } from '@/features/appointments/kinds';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate, timeUntil } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import {
  colors,
  fonts,
  LETTER_SCALE,
  RfH,
  RfW,
  responsiveFontSize,
  SCREEN_WIDTH,
  surface,
  tones,
} from '@/foundation/theme';
import { PlannedVaccine } from './PlannedVaccine';
import { ReminderRow } from './ReminderRow';
import { type CalendarReminderGroup, groupCalendarItemsByTime, nextOf } from './reminders';

interface CalendersTimelineProps {
  reminders: CalendarItem[];
  day: Day;
  baby: Baby;
}

/** All that is planned for a day, in the order of the clock. Today what comes next stands out. */
export function CalendersTimeline({ reminders, day, baby }: CalendersTimelineProps) {
  const now = useNow(reminders);
  const today = keyOf(now);
  const groups = groupCalendarItemsByTime(reminders);
  const next = day === today ? nextOf(groups, now) : undefined;
  const open = useOpen(baby, day > today);
  const isPast = ({ date }: CalendarReminderGroup) => !!date && date <= now;
  const passed = groups.filter(isPast).length;

  const group = (entry: CalendarReminderGroup) =>
    entry === next ? (
      <Next group={entry} now={now} open={open.press} />
    ) : (
      <Moment group={entry} now={now} open={open.press} />
    );
  return (
    <View style={styles.list}>
      {groups.map((entry, at) => (
        <Fragment key={entry.date?.toISOString() ?? 'day'}>
          {group(entry)}
          {day === today && passed > 0 && isPast(entry) && !(groups[at + 1] && isPast(groups[at + 1]!)) && (
            <Now now={now} />
          )}
        </Fragment>
      ))}
      {open.sheet}
    </View>
  );
}

type Open = (item: CalendarItem) => (() => void) | undefined;

/** Where a press leads. What belongs to a later day can be looked at, but not answered. */
function useOpen(baby: Baby, isLater: boolean) {
  const navigation = useStack();
  const [vaccine, setVaccine] = useState<{ activityId: string; isOpen: boolean }>();
  const press: Open = (item) => {
    if (item.type === 'appointment') {
      const { details } = kindOf(item.appointment).routes;
      return () => navigation.navigate(details, { appointmentId: item.appointment.id });
    }
    if (item.type === 'medicine') {
      return isLater
        ? undefined
        : () => navigation.navigate('MedicationEditLog', { babyDetails: baby, medicineInfoFormOtherScreen: item });
    }
    return isLater
      ? () => setVaccine({ activityId: item.vaccination.activityId, isOpen: true })
      : () => navigation.navigate('RecordVaccination', { babyDetails: baby, vaccineInfoFormOtherScreen: item });
  };
  const sheet = vaccine && (
    <PlannedVaccine
      baby={baby}
      activityId={vaccine.activityId}
      visible={vaccine.isOpen}
      onClose={() => setVaccine({ ...vaccine, isOpen: false })}
    />
  );
  return { press, sheet };
}

interface MomentProps {
  group: CalendarReminderGroup;
  now: Date;
  open: Open;
}

function Moment({ group: { date, reminders }, now, open }: MomentProps) {
  const pattern = useSelector(timePatternSelector);
  return (
    <View style={styles.moment}>
      <CustomText {...type.quiet} style={[styles.time, styles.beside]}>
        {date ? formatDate(date, pattern) : localize('calender.allDay')}
      </CustomText>
      <View style={styles.cards}>
        {reminders.map((item) => (
          <View key={item.id} style={styles.card}>
            <ReminderRow item={item} now={now} onPress={open(item)} />
          </View>
        ))}
      </View>
    </View>
  );
}

function Next({ group: { date, reminders }, now, open }: MomentProps) {
  const pattern = useSelector(timePatternSelector);
  return (
    <View style={[styles.card, styles.next]}>
      <CustomText {...type.quiet}>{localize('label.nextupin', { time: timeUntil(date, now) })}</CustomText>
      <CustomText {...type.page} style={styles.figure}>
        {formatDate(date, pattern)}
      </CustomText>
      {reminders.map((item) => (
        <Fragment key={item.id}>
          <Separator />
          <ReminderRow item={item} now={now} onPress={open(item)} />
        </Fragment>
      ))}
    </View>
  );
}

function Now({ now }: { now: Date }) {
  const pattern = useSelector(timePatternSelector);
  return (
    <View style={styles.now}>
      <CustomText {...type.quiet} fontFamily={fonts.fontMedium} color={colors.primary} style={styles.time}>
        {formatDate(now, pattern)}
      </CustomText>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: RfH(8) },
  moment: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(8) },
  time: { minWidth: RfW(62), fontVariant: ['tabular-nums'] },
  beside: { paddingTop: RfH(20) }, // the middle of a card
  // Large letters put them below the time.
  cards: { flex: 1, gap: RfH(8), minWidth: Math.min(225 * LETTER_SCALE, SCREEN_WIDTH - RfW(32)) },
  card: { ...surface, paddingHorizontal: RfW(12) },
  next: { paddingTop: RfH(12), backgroundColor: tones.trough, borderColor: tones.ring },
  figure: { fontSize: responsiveFontSize(30), fontVariant: ['tabular-nums'], marginBottom: RfH(6) },
  now: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  line: { flex: 1, height: 2, borderRadius: 1, backgroundColor: colors.primary },
});
