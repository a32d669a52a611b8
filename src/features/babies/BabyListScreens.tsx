import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { getBabyList } from '@/foundation/app/calls';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { BabyChooser } from './BabyChooser';
import { openNewBaby, useOpenBabyProfile } from './navigation';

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
  const { data: babies, isLoading, hasFailed, reload } = useQuery(getBabyList, {});
  const openProfile = useOpenBabyProfile();
  return (
    <Screen header={<CustomHeader titleText={localize(title)} />}>
      {!babies && isLoading && <CardSkeleton />}
      {!babies && hasFailed && <LoadFailed onRetry={reload} />}
      <View>
        <BabyChooser babies={babies} grouped={grouped} onPick={openProfile} onAdd={openNewBaby} />
      </View>
    </Screen>
  );
}

export const BabiesListScreen = () => <BabyList title="baby.babies" grouped={false} />;

export const BabyListScreen = () => <BabyList title="more.chooseBaby" grouped />;

const styles = StyleSheet.create({ card: { flexDirection: 'row', alignItems: 'center', gap: 14 } });
