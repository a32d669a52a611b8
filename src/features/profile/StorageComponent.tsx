import type { Baby } from '@contract/babies';
import { STORAGE_SOURCE, type StorageSource } from '@contract/codes';
import type { StorageUsage } from '@contract/files';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { getAccountStorage } from '@/foundation/app/calls';
import { formatSize } from '@/foundation/files';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { bytesFrom } from './fileKinds';

const TITLES: Record<StorageSource, string> = {
  [STORAGE_SOURCE.DOCUMENT]: 'more.documents',
  [STORAGE_SOURCE.MEMORY]: 'common.memories',
  [STORAGE_SOURCE.ACTIVITY]: 'common.activitiesAndMore',
};
const { DOCUMENT, MEMORY, ACTIVITY } = STORAGE_SOURCE;
const SHADES = [1, 0.6, 0.2];

/** How much room a baby's files take, as one line among others. Without files there is nothing to say. */
export function StorageComponent({ baby, displayPriority }: { baby: Baby; displayPriority: StorageSource }) {
  const { data } = useQuery(getAccountStorage, baby.id ? { patientId: baby.id } : undefined);
  const openAll = () => navigate('AccountStorageScreen', { babyDetails: baby });
  return !!data?.length && <StorageCard usage={data} first={displayPriority} onPressInfo={openAll} />;
}

interface StorageCardProps {
  usage: StorageUsage[];
  /** What the screen is about comes first. */
  first?: StorageSource;
  onPressInfo?: () => void;
}

/** What the files belong to. */
export function StorageCard({ usage, first = MEMORY, onPressInfo }: StorageCardProps) {
  const sources = [first, ...[MEMORY, DOCUMENT, ACTIVITY].filter((source) => source !== first)].map((source) => ({
    source,
    bytes: bytesFrom(usage, source),
  }));
  const whole = sources.reduce((sum, { bytes }) => sum + bytes, 0);
  const shadeOf = (at: number) => ({ backgroundColor: getColorWithOpacity(colors.primary, SHADES[at]!) });
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <CustomText {...type.value} role="heading" style={styles.title}>
          {localize('profile.storageUsage')}
        </CustomText>
        <CustomText {...type.quiet}>
          {localize('memories.totalDataUsed', { totalDataUsed: formatSize(whole) })}
        </CustomText>
        {onPressInfo && (
          <IconButton
            icon="info"
            label={localize('profile.accountStorage')}
            onPress={onPressInfo}
            color={tones.quiet}
          />
        )}
      </View>
      <View style={styles.bar}>
        {sources.map(({ source, bytes }, at) => (
          <View key={source} style={[{ flexGrow: whole && bytes / whole }, shadeOf(at)]} />
        ))}
      </View>
      {sources.map(({ source, bytes }, at) => (
        <View key={source} style={styles.source}>
          <View style={[styles.dot, shadeOf(at)]} />
          <CustomText {...type.quiet}>{`${localize(TITLES[source])} (${formatSize(bytes)})`}</CustomText>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(8) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(8) },
  title: { flexGrow: 1 },
  bar: {
    flexDirection: 'row',
    height: RfH(10),
    borderRadius: RfH(5),
    overflow: 'hidden',
    backgroundColor: tones.trough,
  },
  source: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
