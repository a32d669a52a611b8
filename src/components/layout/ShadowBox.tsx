import { lazy, type ReactNode, Suspense, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';

const ShadowControls = lazy(() => import('./ShadowControls'));

export interface Shadow {
  x: number;
  y: number;
  radius: number;
  opacity: number;
}

interface ShadowBoxProps {
  children?: ReactNode;
  onPress?: () => void;
  shadowOffsetWidthValue?: number;
  /** Upwards. */
  shadowOffsetHeightValue?: number;
  shadowRadiusValue?: number;
  shadowOpacityValue?: number;
  /** The children stand bare in the box. */
  removePadding?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  innerSquareStyle?: StyleProp<ViewStyle>;
  /** Sliders to try out the shadow. */
  showControles?: boolean;
}

/** A white card on a soft shadow that can be pressed. */
export function ShadowBox({
  children,
  onPress,
  shadowOffsetWidthValue = 32,
  shadowOffsetHeightValue = 32,
  shadowRadiusValue = 64,
  shadowOpacityValue = 0.12,
  removePadding = false,
  containerStyle,
  innerSquareStyle,
  showControles = false,
}: ShadowBoxProps) {
  const [shadow, setShadow] = useState<Shadow>({
    x: shadowOffsetWidthValue,
    y: shadowOffsetHeightValue,
    radius: shadowRadiusValue,
    opacity: shadowOpacityValue,
  });
  const boxShadow = `${shadow.x}px ${-shadow.y}px ${shadow.radius}px rgba(0, 0, 0, ${shadow.opacity})`;
  return (
    <View style={[!removePadding && styles.outer, containerStyle]}>
      <Touch onPress={onPress} style={[{ boxShadow }, !removePadding && styles.card, innerSquareStyle]}>
        {children}
      </Touch>
      {showControles && (
        <Suspense>
          <ShadowControls shadow={shadow} onChange={setShadow} />
        </Suspense>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { marginHorizontal: RfW(16) },
  card: {
    alignItems: 'center',
    backgroundColor: colors.white,
    borderRadius: 16,
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(17),
  },
});
