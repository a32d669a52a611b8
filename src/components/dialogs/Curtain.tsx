import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Platform, StyleSheet, type ViewStyle } from 'react-native';
import { tones } from '@/foundation/theme';
import { withOverlay } from '../motion';
import { between } from './turns';

/** Keeps the page dark from one overlay to the next: at night it would flash up in between. */
export function Curtain() {
  const drawn = useSyncExternalStore(between.subscribe, between.get, between.get);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const motion = withOverlay(opacity, drawn ? 1 : 0, !drawn);
    motion.start();
    return () => motion.stop();
  }, [drawn]);
  return <Animated.View pointerEvents="none" style={[styles.curtain, { opacity }]} />;
}

const styles = StyleSheet.create({
  curtain: {
    ...StyleSheet.absoluteFill,
    ...(Platform.OS === 'web' && ({ position: 'fixed' } as unknown as ViewStyle)), // beside the column as well
    backgroundColor: tones.dim,
  },
});
