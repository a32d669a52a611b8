import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useInFront } from '@/components/navigation';
import { Skeleton } from '@/components/waiting/Skeleton';
import { babyListSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { BabyChooser } from './BabyChooser';
import { openNewBaby, useOpenBabyProfile } from './navigation';
import { getBabyListAPI } from './slice';

const CardSkeleton = () => (
  <Card style={styles.card}>
    <Skeleton bones={[{ width: 50, height: 50, borderRadius: 25 }]} />
    <Skeleton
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
      {!babies?.length && isLoading && <CardSkeleton />}
      <View>
        <BabyChooser babies={babies} grouped={grouped} onPick={openProfile} onAdd={openNewBaby} />
      </View>
    </Screen>
  );
}

export const BabiesListScreen = () => <BabyList title="baby.babies" grouped={false} />;

export const BabyListScreen = () => <BabyList title="more.chooseBaby" grouped />;

const styles = StyleSheet.create({ card: { flexDirection: 'row', alignItems: 'center', gap: 14 } });
