import type { CalendarItem, DoseReminder, VisitReminder } from '@contract/calendar';
import { ACTIVITY_TYPE } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { TouchIf } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { type Status, StatusChip } from '@/components/words/StatusChip';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { activityVisual } from '@/features/activities/visual';
import { CheckInButton } from '@/features/appointments/CheckInButton';
import { isAhead } from '@/features/appointments/checkIn';
import { kindOf, placeOf, visitTypeText } from '@/features/appointments/kinds';
import { slotOf } from '@/features/medicine/doses';
import { doseAmount, medicineFormIcon } from '@/features/medicine/forms';
import { STATES as VACCINATION_STATES } from '@/features/vaccination/doses';
import { capitalizeFirstLetter, removeHtmlTags } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { getColorWithOpacity, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';
import { isBeforePlan, statusOf } from './reminders';

const STATES: Record<CalendarItem['type'], Partial<Record<Status, string>>> = {
  appointment: { done: 'appointment.checkedIn', due: 'activity.not_yet' },
  medicine: { done: 'common.taken', due: 'medicine.due', skipped: 'common.skipped', overdue: 'common.overdue' },
  vaccination: VACCINATION_STATES,
};

function wordsOfVisit({ title, subTitle, appointment, doctor, doctorLocation }: VisitReminder) {
  const place = placeOf({ eventType: appointment.eventType, doctor, doctorLocation });
  return {
    title: appointment.visitType ? visitTypeText(appointment.visitType) : capitalizeFirstLetter(title),
    text: place || subTitle,
  };
}

function wordsOfDose({ title, medicine }: DoseReminder) {
  const slot = slotOf({ medicine }).toLowerCase();
  return {
    title,
    text: [doseAmount(medicine.timeOfDay, medicine.medicineTypeString), slot].filter(Boolean).join(', '),
  };
}

/** What it is about, in the words that its own screens have for it. */
export function reminderWords(item: CalendarItem): { title: string; text?: string } {
  if (item.type === 'appointment') return wordsOfVisit(item);
  return item.type === 'medicine' ? wordsOfDose(item) : { title: removeHtmlTags(item.title), text: item.subTitle };
}

function Picture({ item }: { item: CalendarItem }) {
  if (item.type === 'medicine') {
    return (
      <View style={styles.tile}>
        <CustomImage image={medicineFormIcon(item.medicine.medicineTypeString)} width={TILE * 0.58} />
      </View>
    );
  }
  return <ActivityIcon of={item.type === 'appointment' ? kindOf(item.appointment).type : item.type} size={TILE} />;
}

interface ReminderRowProps {
  item: CalendarItem;
  now: Date;
  /** Nothing can be done about some of them yet. */
  onPress?: () => void;
}

/** One thing that is planned: what, how much or with whom, and how it stands. */
export function ReminderRow({ item, now, onPress }: ReminderRowProps) {
  const { title, text } = reminderWords(item);
  const status = statusOf(item, now);
  const state = status && localize(isBeforePlan(item) ? 'medicine.beforePlan' : STATES[item.type][status]!);
  const canCheckIn =
    item.type === 'appointment' &&
    !item.appointment.isCheckedIn &&
    !isAhead({ startDate: item.startDate, isCheckedIn: false }, now);
  return (
    <>
      <TouchIf onPress={onPress} style={styles.row}>
        <Picture item={item} />
        <View style={styles.content}>
          <View style={styles.words}>
            <CustomText {...type.value}>{title}</CustomText>
            {!!text && <CustomText {...type.quiet}>{text}</CustomText>}
          </View>
          {status && (
            <View>
              <StatusChip status={status} text={state!} />
            </View>
          )}
        </View>
      </TouchIf>
      {canCheckIn && <CheckInButton appointmentId={item.appointment.id} title={title} style={styles.button} />}
    </>
  );
}

const TILE = RfH(42);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(60), paddingVertical: RfH(8) },
  // Beside large letters there is no room: the state stands below.
  content: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(8) },
  words: { flex: 1, gap: 1, minWidth: 96 * LETTER_SCALE },
  tile: {
    width: TILE,
    height: TILE,
    borderRadius: TILE * 0.32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(activityVisual(ACTIVITY_TYPE.MEDICINE).color, 0.16),
  },
  button: { marginBottom: RfH(10) },
});
