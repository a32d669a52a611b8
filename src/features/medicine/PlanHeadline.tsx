import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { inSentence } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { type Course, isAsNeeded, planSummary } from './course';

interface PlanHeadlineProps {
  baby: Pick<Baby, 'firstName'>;
  course: Course;
  /** Else it says nothing of the amount: half of a plan is easily taken for the whole. */
  isComplete: boolean;
  /** Of the medicine. */
  form?: string;
  /** When the last dose is due. */
  ending?: string;
}

/** The plan in one sentence, as a doctor would say it. */
export function PlanHeadline({ baby, course, isComplete, form, ending }: PlanHeadlineProps) {
  const { schedule, start, end, duration } = planSummary(course, form);
  const needed = isAsNeeded(course);
  return (
    <View style={styles.card}>
      <CustomText {...type.quiet}>{localize('medicine.babyTakes', { babyName: baby.firstName })}</CustomText>
      <CustomText {...type.section} fontSize={responsiveFontSize(26)} role="heading">
        {isComplete
          ? [schedule, !needed && localize('medicine.for', { duration })].filter(Boolean).join(', ')
          : localize('medicine.howMuchAndWhen')}
      </CustomText>
      {!needed && (
        <CustomText {...type.quiet}>
          {start === end ? start : localize('medicine.fromTo', { start, end: inSentence(end) })}
        </CustomText>
      )}
      {!!ending && <CustomText {...type.quiet}>{ending}</CustomText>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: RfH(6),
    padding: RfW(18),
    borderRadius: RfH(16),
    backgroundColor: getColorWithOpacity(colors.cyanBlue, 0.16),
  },
});
