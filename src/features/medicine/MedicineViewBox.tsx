import type { Baby } from '@contract/babies';
import type { Dose } from '@contract/schedules';
import { StyleSheet, View } from 'react-native';
import { useNow } from '@/components/dates/useNow';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { navigate } from '@/foundation/navigation';
import { RfH } from '@/foundation/theme';
import { inTurn, keyOfDose } from './doses';
import { LateDose, MedicineListView } from './MedicineListView';

interface MedicineViewBoxProps {
  baby: Baby;
  /** Of one day, in the order of the clock. */
  doses: Dose[];
}

/** The doses of a day, each with the way to its log. */
export function MedicineViewBox({ baby, doses }: MedicineViewBoxProps) {
  const now = useNow(doses);
  const { late, rest } = inTurn(doses, now);
  const open = (dose: Dose) => () => navigate('MedicationEditLog', { babyDetails: baby, selectedMedication: dose });
  return (
    <View style={styles.box}>
      {late.map((dose) => (
        <LateDose key={keyOfDose(dose)} baby={baby} dose={dose} now={now} onPress={open(dose)} />
      ))}
      {rest.length > 0 && (
        <Card style={styles.card}>
          {rest.map((dose, at) => (
            <View key={keyOfDose(dose)}>
              {at > 0 && <Separator />}
              <MedicineListView dose={dose} now={now} onPress={open(dose)} />
            </View>
          ))}
        </Card>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: RfH(12) },
  card: { paddingVertical: RfH(4) },
});
