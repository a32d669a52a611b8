import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { useWayBack } from '../layout/CustomHeader';
import { CustomText, type } from '../words/CustomText';

interface LoadFailedProps {
  /** What the server said, or what is missing. */
  text?: string;
  /** There is nothing to try again, as when an old message or link led here. */
  isGone?: boolean;
  onRetry: () => void;
}

export const LoadFailed = ({ text, isGone = false, onRetry }: LoadFailedProps) =>
  isGone ? (
    <Gone />
  ) : (
    <View style={styles.box} role="alert">
      <CustomText {...type.quiet} style={styles.text}>
        {text || localize('common.couldNotLoad')}
      </CustomText>
      <RoundedButton look="text" title={localize('common.tryAgain')} onPress={onRetry} />
    </View>
  );

/** In place of a record that is there no more for this user. */
export function Gone() {
  const goBack = useWayBack('');
  return (
    <View style={[styles.box, styles.gone]}>
      <CustomText {...type.section} role="heading" style={styles.text}>
        {localize('common.isGone')}
      </CustomText>
      <CustomText {...type.quiet} style={styles.text}>
        {localize('common.isGoneText')}
      </CustomText>
      <RoundedButton look="outline" title={localize('common.back')} onPress={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: RfH(12), paddingHorizontal: RfW(24) },
  gone: { gap: RfH(12), paddingVertical: RfH(24) },
  text: { textAlign: 'center' },
});
