import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useInFront } from '@/components/navigation';
import { Bones } from '@/components/waiting/Bones';
import { babyListSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { BabyChooser } from './BabyChooser';
import { openNewBaby, useOpenBabyProfile } from './navigation';
import { getBabyListAPI } from './slice';

const CardBones = () => (
  <Card style={styles.card}>
    <Bones bones={[{ width: 50, height: 50, borderRadius: 25 }]} />
    <Bones
      bones={[
        { width: 120, height: 14 },
        { width: 180, height: 12, marginTop: 10 },
      ]}
    />
  </Card>
);

function BabyList({ title, grouped }: { title: string; grouped: boolean }) {
  const babies = useSelector(babyListSelector);
  const openProfile = useOpenBabyProfile();
  const [load, isLoading] = useCall(getBabyListAPI);
  useInFront(() => {
    load();
  });
  return (
    <Screen header={<CustomHeader titleText={localize(title)} />}>
      {!babies?.length && isLoading && <CardBones />}
      <View>
        <BabyChooser babies={babies} grouped={grouped} onPick={openProfile} onAdd={openNewBaby} />
      </View>
    </Screen>
  );
}

export const BabiesListScreen = () => <BabyList title="baby.babies" grouped={false} />;

export const BabyListScreen = () => <BabyList title="more.chooseBaby" grouped />;

const styles = StyleSheet.create({ card: { flexDirection: 'row', alignItems: 'center', gap: 14 } });
