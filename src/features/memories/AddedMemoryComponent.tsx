import type { Baby } from '@contract/babies';
import type { Memory } from '@contract/memories';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { MemoriesCard } from './MemoriesCard';

interface AddedMemoryProps {
  memoryData: Memory;
  baby: Baby;
  removeFromAppointment: () => void;
}

/** The memory of an event, where the event is shown. */
export function AddedMemoryComponent({ memoryData, baby, removeFromAppointment }: AddedMemoryProps) {
  return (
    <View style={styles.block}>
      <MemoriesCard
        item={memoryData}
        baby={baby}
        onPress={(memory) => navigate('MemoryDetailScreen', { editData: memory, babyDetails: baby })}
      />
      <RoundedButton look="text" title={localize('memories.removeFromEvent')} onPress={removeFromAppointment} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: RfH(4) } });
