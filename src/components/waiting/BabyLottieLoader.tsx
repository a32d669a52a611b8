import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { babies } from '@/assets/babies';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import LottieView from '@/platform/lottie';
import { CustomText, type } from '../words/CustomText';
import { Loader } from './Loader';

const HOUR = 3_600_000;

/** A whole screen that waits, in the company of another baby every hour. */
export const BabyLottieLoader = memo(function BabyLottieLoader({ loadingText }: { loadingText?: string }) {
  const baby = babies[Math.floor(Date.now() / HOUR) % babies.length]!;
  const text = loadingText || localize('common.loadingDots');
  return (
    <View role="progressbar" aria-label={text} style={styles.page}>
      <LottieView source={baby} style={styles.baby} />
      <CustomText {...type.section}>{text}</CustomText>
      <Loader aria-hidden />
    </View>
  );
});

const styles = StyleSheet.create({
  page: {
    flex: 1,
    minHeight: RfH(260),
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(16),
    backgroundColor: colors.pageBackground,
  },
  baby: { width: RfH(120), height: RfH(120) },
});
