import type { Vaccination } from '@contract/schedules';
import type { Vaccine } from '@contract/vaccinations';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { CustomText, type } from '@/components/words/CustomText';
import { StatusChip } from '@/components/words/StatusChip';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, ROW_END } from '@/foundation/theme';
import { dayOfDose, diseasesOf, lastDayOf, STATES, stageOf, vaccineName } from './doses';

interface VaccineRowProps {
  vaccine: Vaccine;
  /** Under its name, in place of the diseases. */
  note?: string;
  /** At the right. */
  children?: ReactNode;
  label?: string;
  onPress: () => void;
}

/** A vaccine in a list. */
export const VaccineRow = ({ vaccine, note = diseasesOf(vaccine), children, label, onPress }: VaccineRowProps) => (
  <Touch onPress={onPress} label={[vaccineName(vaccine), note, label].filter(Boolean).join(', ')} style={styles.row}>
    <View style={styles.words}>
      <CustomText {...type.value}>{vaccineName(vaccine)}</CustomText>
      {!!note && <CustomText {...type.quiet}>{note}</CustomText>}
    </View>
    {children}
  </Touch>
);

/** How a dose stands, and since when or for when. */
export function doseState(dose: Vaccination, now: Date) {
  const stage = stageOf(dose, now);
  const status = stage === 'later' ? 'due' : stage;
  const date = formatDate(stage === 'overdue' ? lastDayOf(dose) : dayOfDose(dose));
  const when =
    stage === 'overdue'
      ? localize('vaccination.since', { date })
      : stage === 'waiting'
        ? localize('vaccination.maybeNotNeeded')
        : date;
  return { status, word: localize(STATES[status]), when };
}

interface DoseStateProps {
  dose: Vaccination;
  now: Date;
  /** On one line. */
  isWide?: boolean;
}

export function DoseState({ dose, now, isWide }: DoseStateProps) {
  const { status, word, when } = doseState(dose, now);
  return (
    <View style={isWide ? styles.wide : styles.state}>
      {stageOf(dose, now) !== 'later' && ( // of 2041 the date says enough
        <View style={styles.chip}>
          <StatusChip status={status} text={word} />
        </View>
      )}
      <CustomText {...type.quiet}>{when}</CustomText>
    </View>
  );
}

interface DoseRowProps extends Omit<DoseStateProps, 'isWide'>, Pick<VaccineRowProps, 'note' | 'onPress'> {}

/** One dose of the baby: what it is against, and how it stands. */
export function DoseRow({ dose, now, note, onPress }: DoseRowProps) {
  const { word, when } = doseState(dose, now);
  return (
    <VaccineRow vaccine={dose.details} note={note} label={`${word}, ${when}`} onPress={onPress}>
      <DoseState dose={dose} now={now} />
    </VaccineRow>
  );
}

/** Rows that belong together. */
export const RowCard = ({ rows }: { rows: { id: string; row: ReactNode }[] }) => (
  <Card style={styles.card}>
    {rows.map(({ id, row }, index) => (
      <Fragment key={id}>
        {index > 0 && <Separator />}
        {row}
      </Fragment>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: RfW(12),
    minHeight: RfH(60),
    paddingVertical: RfH(8),
    marginHorizontal: -RfW(8), // the ring of the focus keeps off the text
    paddingHorizontal: RfW(8),
    borderRadius: RfH(12),
  },
  words: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: 2 },
  chip: { flexDirection: 'row' },
  state: { alignItems: ROW_END, gap: RfH(3) },
  wide: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
});
