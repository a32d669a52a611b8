import type { Baby } from '@contract/babies';
import type { CalendarItem } from '@contract/calendar';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { reminderWords } from '@/features/calendar/ReminderRow';
import { groupCalendarItemsByTime } from '@/features/calendar/reminders';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';

interface ScheduleProps {
  items: CalendarItem[];
  baby: Baby;
  onClose: () => void;
}

/** More belongs to the calendar. */
const MOST = 5;

/** Once a day: what is planned for it, in the order of the clock. */
export function Schedule({ items, baby, onClose }: ScheduleProps) {
  const pattern = useSelector(timePatternSelector);
  const groups = groupCalendarItemsByTime(items);
  const more = groups.slice(MOST).flatMap(({ reminders }) => reminders).length;
  return (
    <Card style={styles.card}>
      <CustomText {...type.section} role="heading" aria-level={2}>
        {localize('reminders.schedule', { firstName: baby.firstName })}
      </CustomText>
      {groups.slice(0, MOST).map(({ date, reminders }) => (
        <View key={date?.toISOString() ?? 'day'} style={styles.row}>
          <CustomText {...type.quiet} style={styles.time}>
            {date ? formatDate(date, pattern) : localize('calender.allDay')}
          </CustomText>
          <View style={styles.words}>
            {reminders.map((item) => (
              <CustomText key={item.id} {...type.value}>
                {reminderWords(item).title}
              </CustomText>
            ))}
          </View>
        </View>
      ))}
      {more > 0 && <CustomText {...type.quiet}>{localize('reminders.scheduleMore', { count: more })}</CustomText>}
      <View style={styles.buttons}>
        <RoundedButton look="text" title={localize('common.okay')} onPress={onClose} style={styles.button} />
        <RoundedButton
          look="outline"
          title={localize('reminders.openCalendar')}
          onPress={() => navigate('Calendar')}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(10), backgroundColor: tones.trough },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: RfW(12) },
  time: { minWidth: RfW(66), fontVariant: ['tabular-nums'] },
  words: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  button: { flexGrow: 1, flexBasis: 120 * LETTER_SCALE, minHeight: 44 },
});
