/*
 * Shows a full-page waiting state: a picture chosen by the clock, a line of text and a `Loader`.
 * One animated value drives the rocking, and an effect starts and stops it according to the
 * reduced motion setting.
 */
import { memo, useEffect, useRef } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { localize } from '@/foundation/texts';
import { colors, RfH } from '@/foundation/theme';
import { CustomText, type } from './CustomText';
import { Loader } from './Loader';
import { useReducedMotion } from './motion';
import { Picture } from './Picture';

const HOUR = 3_600_000;

/** One for each hour, in turn. */
const pictures: (keyof typeof images)[] = [
  'more_lucide_baby',
  'activity-sleep',
  'activity-feeding-bottle',
  'activity-bath-time',
  'activity-play-time',
  'activity-story-time',
  'activity-tummy-time',
  'activity-crawling',
  'activity-outdoor-play',
  'activity-indoor-play',
  'first-moments-first-smile',
  'first-moments-first-steps',
  'first-moments-first-toy',
  'first-moments-first-word',
  'first-moments-first-tooth',
  'first-moments-first-birthday',
  'movement-crawls',
  'movement-shakes-a-rattle',
  'routines-takes-a-bath',
  'routines-build-blocks',
];
/**
 * Counts whole hours since the epoch and wraps around the 20 pictures: 75,600,000 ms is hour 21,
 * and 21 % 20 = 1 gives 'activity-sleep'. As 24 is no multiple of 20, the same hour of the next
 * day shows another picture. The `!` holds as long as `now` is not negative.
 */
export const pictureOfHour = (now: number) => pictures[Math.floor(now / HOUR) % pictures.length]!;

interface BabyLottieLoaderProps {
  loadingText?: string;
  customContainer?: StyleProp<ViewStyle>;
}

/** A whole screen that waits, with a rocking picture. */
export const BabyLottieLoader = memo(function BabyLottieLoader({
  loadingText,
  customContainer,
}: BabyLottieLoaderProps) {
  const still = useReducedMotion();
  // Kept in a ref so that re-renders go on with the same value; at its initial 0 the picture
  // stands upright.
  const sway = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (still) return;
    // The native driver is left off on the web, which has no native animation module.
    const rocking = Animated.loop(
      Animated.sequence(
        [1, -1].map((toValue) =>
          Animated.timing(sway, {
            toValue,
            duration: 900,
            easing: Easing.inOut(Easing.sin),
            useNativeDriver: Platform.OS !== 'web',
          }),
        ),
      ),
    );
    rocking.start();
    // Without this the endless loop would go on after unmounting, or after reduced motion is
    // switched on.
    return () => rocking.stop();
  }, [still, sway]);
  // Maps linearly, so 0.5 tilts the picture by 4.5 degrees.
  const rotate = sway.interpolate({ inputRange: [-1, 1], outputRange: ['-9deg', '9deg'] });
  return (
    <View role="progressbar" style={[styles.page, customContainer]}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <Picture image={images[pictureOfHour(Date.now())]} width={RfH(100)} />
      </Animated.View>
      <CustomText {...type.section}>{loadingText || localize('common.loadingDots')}</CustomText>
      <Loader />
    </View>
  );
});

const styles = StyleSheet.create({
  page: {
    flex: 1,
    minHeight: RfH(260),
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(20),
    backgroundColor: colors.pageBackground,
  },
});
