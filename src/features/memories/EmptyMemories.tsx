import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { Loop } from '@/platform/video/Loop';

interface EmptyMemoriesProps {
  baby: Pick<Baby, 'firstName'>;
  /** There are memories, but none that match. */
  isFiltered: boolean;
  add: () => void;
  showAll: () => void;
}

/** An album without a picture: what it may look like one day. */
export const EmptyMemories = ({ baby, isFiltered, add, showAll }: EmptyMemoriesProps) =>
  isFiltered ? (
    <View style={styles.nothing}>
      <CustomText {...type.quiet} role="status" style={styles.center}>
        {localize('noData.noMemoriesfound')}
      </CustomText>
      <RoundedButton look="outline" title={localize('memories.showAll')} onPress={showAll} />
    </View>
  ) : (
    <View style={styles.first}>
      <View style={styles.frame}>
        <Loop source={require('@/assets/videos/memory_placeholder_video.mp4')} style={styles.film} />
      </View>
      <CustomText {...type.body} style={styles.center}>
        {localize('memories.recordAPhotoOrVideoMemory', { babyName: baby.firstName })}
      </CustomText>
      <RoundedButton title={localize('memories.addYourFirstMemory')} onPress={add} style={styles.button} />
    </View>
  );

const styles = StyleSheet.create({
  nothing: { gap: RfH(14), paddingVertical: RfH(30), alignItems: 'center' },
  center: { textAlign: 'center' },
  first: { alignItems: 'center', gap: RfH(16), paddingTop: RfH(8) },
  frame: {
    width: RfW(270),
    height: RfW(314),
    padding: 10,
    paddingBottom: 34,
    borderRadius: 8,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 8px 24px rgba(48, 49, 54, 0.14)',
    transform: [{ rotate: '-2deg' }],
  },
  film: { width: '100%', height: '100%', borderRadius: 3, backgroundColor: tones.bone },
  button: { alignSelf: 'stretch' },
});
