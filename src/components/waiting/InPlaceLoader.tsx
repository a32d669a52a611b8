import { StyleSheet, View } from 'react-native';
import { animations } from '@/assets/animations';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import LottieView from '@/platform/lottie';

/** Lies over its parent while a call runs. */
export const InPlaceLoader = ({ isLoading }: { isLoading: boolean }) =>
  isLoading && (
    <View
      role="progressbar"
      accessible
      aria-label={localize('common.loadingDots')}
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      <LottieView source={animations.loading} style={styles.animation} />
    </View>
  );

const styles = StyleSheet.create({
  layer: {
    zIndex: 100,
    elevation: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  animation: { width: RfH(80), height: RfH(80) },
});
