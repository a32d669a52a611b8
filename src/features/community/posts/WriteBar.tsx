import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, RfH, RfW } from '@/foundation/theme';

/** Looks like a field, and opens where there is room to write. */
export const WriteBar = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touch onPress={onPress} style={styles.bar}>
    <CustomText {...type.quiet}>{title}</CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  bar: {
    minHeight: RfH(48),
    justifyContent: 'center',
    paddingHorizontal: RfW(18),
    borderRadius: RfH(24),
    backgroundColor: colors.cloudWhite,
  },
});
