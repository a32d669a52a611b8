import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { CustomText, type } from '../words/CustomText';

interface LoadFailedProps {
  /** What the server said, or what is missing. */
  text?: string;
  onRetry: () => void;
}

export const LoadFailed = ({ text, onRetry }: LoadFailedProps) => (
  <View style={styles.box} role="alert">
    <CustomText {...type.quiet} style={styles.text}>
      {text || localize('common.couldNotLoad')}
    </CustomText>
    <RoundedButton look="text" title={localize('common.tryAgain')} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: RfH(12), paddingHorizontal: RfW(24) },
  text: { textAlign: 'center' },
});
