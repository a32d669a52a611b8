import type { Baby } from '@contract/babies';
import type { Plan } from '@contract/medicines';
import type { Day } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Onward } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { planLine } from './course';
import { medicineFormIcon } from './forms';
import { MedicineViewDetailsModal } from './MedicineViewDetailsModal';
import { usePlansFrom } from './usePlansFrom';

/** Every plan that goes on from that day, with the way to change it. */
export function MyActiveMedicinePrescription({ baby, day }: { baby: Baby; day: Day }) {
  const { data, hasFailed, reload } = usePlansFrom(day, baby.id);
  const [opened, setOpened] = useState<Plan>();
  const [isOpen, setOpen] = useState(false);
  const plans = data?.results;
  if (plans && !plans.length) return null;
  function open(plan: Plan) {
    setOpened(plan);
    setOpen(true);
  }
  return (
    <>
      <SectionHeading title={localize('medicine.acctivePrescriptions')} />
      {plans ? (
        <Card style={styles.card}>
          {plans.map((plan, at) => (
            <View key={plan.id}>
              {at > 0 && <Separator />}
              <Touch onPress={() => open(plan)} style={styles.line}>
                <CustomImage image={medicineFormIcon(plan.medicine.medicineTypeString)} width={RfH(30)} />
                <View style={styles.words}>
                  <CustomText {...type.value}>{plan.medicine.name}</CustomText>
                  <CustomText {...type.quiet}>{planLine(plan)}</CustomText>
                </View>
                <Onward />
              </Touch>
            </View>
          ))}
        </Card>
      ) : hasFailed ? (
        <LoadFailed onRetry={reload} />
      ) : (
        <ListViewSkeleton lines={2} height={RfH(64)} />
      )}
      {opened && (
        <MedicineViewDetailsModal
          modalVisible={isOpen}
          closeModal={() => setOpen(false)}
          plan={opened}
          babyDetails={baby}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(64), paddingVertical: RfH(8) },
  words: { flex: 1, gap: 2 },
});
