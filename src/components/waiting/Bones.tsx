import { useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { colors, tones } from '@/foundation/theme';
import { useReducedMotion } from '../motion';
import { decorative } from '../pictures/Icon';

interface BonesProps {
  /** The boxes, one below the other unless `style` lays them out. Children make a group. */
  bones: (ViewStyle & { children?: ViewStyle[] })[];
  style?: StyleProp<ViewStyle>;
  boneColor?: string;
  highlightColor?: string;
}

/** Grey shapes of what is about to come. */
export function Bones({ bones, style, boneColor = tones.bone, highlightColor = colors.iceBlue }: BonesProps) {
  const still = useReducedMotion();
  const [glow] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (still) return;
    const pulse = Animated.loop(
      Animated.sequence(
        [1, 0].map((toValue) =>
          Animated.timing(glow, { toValue, duration: 700, useNativeDriver: false, isInteraction: false }),
        ),
      ),
    );
    pulse.start();
    return () => pulse.stop();
  }, [glow, still]);
  const backgroundColor = glow.interpolate({ inputRange: [0, 1], outputRange: [boneColor, highlightColor] });
  return (
    <View style={style} {...decorative}>
      {bones.map(({ children, ...box }, index) =>
        children ? (
          <View key={index} style={box}>
            {children.map((inner, at) => (
              <Animated.View key={at} style={[{ borderRadius: 6 }, inner, { backgroundColor }]} />
            ))}
          </View>
        ) : (
          <Animated.View key={index} style={[{ borderRadius: 6 }, box, { backgroundColor }]} />
        ),
      )}
    </View>
  );
}
