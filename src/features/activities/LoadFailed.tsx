import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText, type } from '@/components/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';

interface LoadFailedProps {
  text?: string;
  onRetry: () => void;
}

export const LoadFailed = ({ text = localize('activity.couldNotLoad'), onRetry }: LoadFailedProps) => (
  <View style={styles.box} role="alert">
    <CustomText {...type.quiet} style={styles.text}>
      {text}
    </CustomText>
    <Button look="text" title={localize('common.tryAgain')} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: RfH(12), paddingHorizontal: RfW(24) },
  text: { textAlign: 'center' },
});
