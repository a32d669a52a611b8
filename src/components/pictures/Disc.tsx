import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { tones } from '@/foundation/theme';

interface DiscProps {
  size?: number;
  color?: ViewStyle['backgroundColor'];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A round plate with a sign, a picture or a number in its middle. */
export const Disc = ({ size = 44, color = tones.tint, style, children }: DiscProps) => (
  <View
    style={[
      { width: size, height: size, borderRadius: size / 2, backgroundColor: color },
      { alignItems: 'center', justifyContent: 'center' },
      style,
    ]}
  >
    {children}
  </View>
);
