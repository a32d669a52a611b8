import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { BabyPhoto } from './BabyPhoto';

/** For whom a form writes, or a timer runs. */
export const BabyTag = ({ baby }: { baby: Pick<Baby, 'id' | 'firstName' | 'profileImage'> }) => (
  <View style={styles.tag}>
    <BabyPhoto baby={baby} size={28} />
    <CustomText {...type.value} style={styles.name}>
      {baby.firstName}
    </CustomText>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: '100%',
    gap: RfW(8),
    paddingVertical: RfH(4),
    paddingLeft: RfW(5),
    paddingRight: RfW(16),
    borderRadius: 24,
    borderWidth: 1,
    borderColor: tones.edge,
    backgroundColor: colors.white,
  },
  name: { flexShrink: 1, minWidth: 0 },
});
