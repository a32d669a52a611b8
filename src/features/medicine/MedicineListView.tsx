import type { Baby } from '@contract/babies';
import type { Dose } from '@contract/schedules';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { keyOf } from '@/components/dates/calendarDays';
import { useDayNames } from '@/components/dates/useDayNames';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import {
  colors,
  fonts,
  getColorWithOpacity,
  LETTER_SCALE,
  RfH,
  RfW,
  responsiveFontSize,
  tones,
} from '@/foundation/theme';
import { AllergyLine } from './AllergyWarning';
import { DoseStatus } from './DoseStatus';
import { amountOf, isOpen, lastGivenText, medicineOf, slotOf, stateOf } from './doses';
import { medicineFormIcon } from './forms';

interface DoseProps {
  dose: Dose;
  now: Date;
  onPress: () => void;
}

/** What is late since last evening stands beside tonight's dose, at the same time of day. */
const isOfToday = ({ startDate }: Dose, now: Date) => keyOf(startDate) === keyOf(now);

/** A dose that waits to be given: how much stands larger than anything else. */
export function LateDose({ baby, dose, now, onPress }: DoseProps & { baby: Baby }) {
  const pattern = useSelector(timePatternSelector);
  const { dayName, dayAndTime } = useDayNames();
  const day = !isOfToday(dose, now) && dayName(dose.startDate);
  const { name, medicineTypeString } = medicineOf(dose);
  const { lastGiven } = dose.medicine;
  return (
    <Card style={styles.late}>
      <View style={styles.row}>
        <View style={styles.tile}>
          <CustomImage image={medicineFormIcon(medicineTypeString)} width={RfH(24)} />
        </View>
        <View style={styles.words}>
          <CustomText {...type.value}>{name}</CustomText>
          <CustomText {...type.quiet}>{[day, slotOf(dose)].filter(Boolean).join(' · ')}</CustomText>
        </View>
      </View>
      <View style={styles.figures}>
        <CustomText {...type.section} fontSize={responsiveFontSize(28)}>
          {amountOf(dose)}
        </CustomText>
        <DoseStatus
          status="overdue"
          text={localize('medicine.overdueSince', { time: formatDate(dose.startDate, pattern) })}
        />
      </View>
      <AllergyLine baby={baby} medicine={medicineOf(dose)} />
      {lastGiven && (
        <CustomText {...type.body} color={tones.danger}>
          {lastGivenText(lastGiven, dayAndTime)}
        </CustomText>
      )}
      <RoundedButton
        title={localize('common.markTaken')}
        label={`${localize('common.markTaken')}: ${name}, ${amountOf(dose)}`}
        left={<Icon name="check" size={20} color={colors.white} />}
        onPress={onPress}
      />
    </Card>
  );
}

/** One line of a day: when, what and how much, and how it stands. */
export function MedicineListView({ dose, now, onPress }: DoseProps) {
  const pattern = useSelector(timePatternSelector);
  const open = isOpen(dose);
  const words = open ? fonts.fontMedium : fonts.fontRegular;
  const { dayName } = useDayNames();
  const status = stateOf(dose, now);
  const day = status === 'overdue' && !isOfToday(dose, now) && dayName(dose.startDate);
  const by = open ? '' : localize('medicine.by', { name: dose.createdBy.displayName });
  return (
    <Touch onPress={onPress} style={styles.line}>
      <CustomText {...type.value} fontFamily={words} style={[styles.time, pattern.endsWith('A') && styles.longTime]}>
        {formatDate(dose.startDate, pattern)}
      </CustomText>
      <View style={styles.words}>
        <CustomText {...type.value} fontFamily={words}>
          {medicineOf(dose).name}
        </CustomText>
        <CustomText {...type.quiet}>
          {[day, amountOf(dose), open ? slotOf(dose).toLowerCase() : by].filter(Boolean).join(', ')}
        </CustomText>
      </View>
      <DoseStatus status={status} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  late: { gap: RfH(12), borderColor: getColorWithOpacity(tones.danger, 0.3) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', gap: RfW(12) },
  tile: {
    width: RfH(42),
    height: RfH(42),
    borderRadius: RfH(13),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(colors.cyanBlue, 0.16),
  },
  words: { flex: 1, minWidth: 112 * LETTER_SCALE, gap: 2 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: RfW(12),
    minHeight: RfH(64),
    paddingVertical: RfH(8),
  },
  time: { minWidth: RfW(52), fontVariant: ['tabular-nums'] },
  longTime: { minWidth: RfW(70) }, // "11:00 AM": the names stay below each other
});
