import type { StorageUsage } from '@contract/files';
import { StyleSheet, View } from 'react-native';
import { DonutChart } from '@/components/charts/DonutChart';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { getAccountStorage } from '@/foundation/app/calls';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';
import { fileKinds } from './fileKinds';
import { StorageCard } from './StorageComponent';

const KINDS = {
  image: { title: 'common.images', color: colors.orangeFile },
  video: { title: 'common.videos', color: colors.SkyPulse },
  application: { title: 'more.documents', color: colors.CherryBlush },
};

/** How much room the files of a baby take. */
export default function AccountStorageScreen() {
  const baby = useBabyOfScreen();
  const { data, hasFailed, reload } = useQuery(getAccountStorage, baby.id ? { patientId: baby.id } : undefined);
  const content = () => {
    if (!baby.id) return <StorageCard usage={[]} />;
    if (!data) return hasFailed ? <LoadFailed onRetry={reload} /> : <ListViewSkeleton lines={2} height={RfH(150)} />;
    return (
      <>
        <StorageCard usage={data} />
        <MediaTypes usage={data} />
      </>
    );
  };
  return (
    <Screen header={<CustomHeader titleText={localize('profile.accountStorage')} />}>
      {!!baby.id && <BabyTag baby={baby} />}
      {content()}
    </Screen>
  );
}

function MediaTypes({ usage }: { usage: StorageUsage[] }) {
  const kinds = fileKinds(usage);
  return (
    <Card style={styles.card}>
      <CustomText {...type.value} role="heading">
        {localize('document.mediaTypes')}
      </CustomText>
      <View style={styles.chart}>
        <DonutChart size={96} parts={kinds.map(({ kind, bytes }) => ({ value: bytes, color: KINDS[kind].color }))} />
        <View style={styles.kinds}>
          {kinds.map(({ kind, percent }) => (
            <View key={kind} style={styles.kind}>
              <View style={[styles.dot, { backgroundColor: KINDS[kind].color }]} />
              <CustomText {...type.body} style={styles.name}>
                {localize(KINDS[kind].title)}
              </CustomText>
              <CustomText {...type.value}>{`${percent}%`}</CustomText>
            </View>
          ))}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(14) },
  chart: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(20) },
  kinds: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: RfH(10) },
  kind: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  dot: { width: 10, height: 10, borderRadius: 5 },
  name: { flex: 1 },
});
