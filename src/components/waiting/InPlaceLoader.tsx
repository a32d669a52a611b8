import { StyleSheet, View } from 'react-native';
import { animations } from '@/assets/animations';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import LottieView from '@/platform/lottie';

interface InPlaceLoaderProps {
  isLoading?: boolean;
  backgroundColor?: string;
  showLoaderIcon?: boolean;
}

/** Lies over its parent while a call runs. */
export const InPlaceLoader = ({
  isLoading = false,
  backgroundColor = 'rgba(0, 0, 0, 0.1)',
  showLoaderIcon = true,
}: InPlaceLoaderProps) =>
  isLoading && (
    <View
      role="progressbar"
      aria-label={localize('common.loadingDots')}
      style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor }]}
    >
      {showLoaderIcon && <LottieView source={animations.loading} style={styles.animation} />}
    </View>
  );

const styles = StyleSheet.create({
  layer: { zIndex: 999999999, elevation: 1, alignItems: 'center', justifyContent: 'center' },
  animation: { width: RfH(80), height: RfH(80) },
});
