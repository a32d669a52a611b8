import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { StyleSheet } from 'react-native';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { useRecordSheet } from '@/features/activities/useRecordSheet';
import { birthOf, differenceInMonth } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { TeethKey, TeethSvgComponent } from './TeethSvgComponent';
import { eruptedTeeths, type Place, recordedBy, stateAt, teethKeyOf } from './teeth';

interface TeethCardProps {
  baby: Baby;
  /** Of all teeth, newest first; nothing until they are known. */
  records?: Activity[];
  /** Of age, up to which they show; 0 for all of them. */
  month: number;
  onLog: (place: Place) => void;
  onDeleted: () => void;
}

/** Which teeth are there, and which may come. A press opens the record of a tooth, or the form for it. */
export function TeethCard({ baby, records, month, onLog, onDeleted }: TeethCardProps) {
  const [sheet, show] = useRecordSheet(baby, { onDeleted });
  const erupted = eruptedTeeths(recordedBy(records, baby.dob, month));
  const stateOf = stateAt(erupted, records && (month || differenceInMonth(birthOf(baby))));
  function press(place: Place) {
    const record = eruptedTeeths(records).get(teethKeyOf(place)); // at whatever age one looks
    if (record) show(record);
    else onLog(place);
  }
  return (
    <Card style={styles.card}>
      <CustomText {...type.section} role="heading">
        {localize('teething.babysTeeth', { babyName: baby.firstName })}
      </CustomText>
      <TeethSvgComponent stateOf={stateOf} onPressTeeth={records && press}>
        {records && (
          <>
            <CustomText {...count}>{erupted.size}</CustomText>
            <CustomText {...type.quiet} style={styles.of}>
              {localize('teething.of20')}
            </CustomText>
          </>
        )}
      </TeethSvgComponent>
      <TeethKey />
      {sheet}
    </Card>
  );
}

const count = { fontSize: responsiveFontSize(50), fontFamily: fonts.fontSemibold, color: colors.secondary };

const styles = StyleSheet.create({
  of: { textAlign: 'center' },
  card: { alignItems: 'center', gap: RfH(10), paddingHorizontal: RfW(10), paddingVertical: RfH(14) },
});
