import type { Appointment } from '@contract/appointments';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { useDayNames } from '@/components/dates/useDayNames';
import { CustomText, type } from '@/components/words/CustomText';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { colors, RfH, RfW, responsiveFontSize, surface, tones } from '@/foundation/theme';
import { CheckInButton } from './CheckInButton';
import { isAhead, isOverdue } from './checkIn';
import { kindOf, placeOf, titleOf } from './kinds';
import { VisitStatus } from './VisitStatus';

interface VisitCardProps {
  visit: Appointment;
  now: Date;
  /** The one that is nearest stands out. */
  isNext?: boolean;
  /** Under a heading that names the day. */
  hidesDay?: boolean;
  onPress: () => void;
}

/** A visit or an event in a list: when, what, with whom, and whether the family is there. */
export function VisitCard({ visit, now, isNext = false, hidesDay = false, onPress }: VisitCardProps) {
  const pattern = useSelector(timePatternSelector);
  const { dayName } = useDayNames();
  const time = formatDate(visit.startDate, pattern);
  const place = placeOf(visit);
  return (
    <View style={[styles.card, isNext && styles.next]}>
      <Touch onPress={onPress} style={styles.visit}>
        <ActivityIcon of={kindOf(visit).type} size={44} backgroundColor={isNext ? colors.white : undefined} />
        <View style={styles.words}>
          {!hidesDay && <CustomText {...type.quiet}>{dayName(visit.startDate)}</CustomText>}
          <CustomText {...type.section} fontSize={responsiveFontSize(isNext ? 26 : 18)}>
            {time}
          </CustomText>
          <CustomText {...type.value}>{titleOf(visit)}</CustomText>
          {!!place && <CustomText {...type.quiet}>{place}</CustomText>}
        </View>
        {visit.isCheckedIn ? <VisitStatus status="done" /> : isOverdue(visit, now) && <VisitStatus status="due" />}
      </Touch>
      {!visit.isCheckedIn && !isAhead(visit, now) && (
        <CheckInButton appointmentId={visit.id} title={`${titleOf(visit)}, ${time}`} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...surface, padding: RfW(16), gap: RfH(12) },
  next: { backgroundColor: tones.trough, borderColor: tones.ring },
  visit: { flexDirection: 'row', alignItems: 'flex-start', gap: RfW(12) },
  words: { flex: 1, gap: 2 },
});
