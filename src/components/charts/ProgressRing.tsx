import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getColorWithOpacity } from '@/foundation/theme';
import Svg, { Circle } from '@/platform/svg';
import { decorative } from '../pictures/Icon';

interface ProgressRingProps {
  /** From 0 to 1. */
  value: number;
  size: number;
  /** Of its line. */
  width?: number;
  color: string;
  /** In the middle. */
  children?: ReactNode;
}

/** A share of a whole. The words beside it say the same. */
export function ProgressRing({ value, size, width = size / 9, color, children }: ProgressRingProps) {
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const middle = size / 2;
  const ring = { cx: middle, cy: middle, r: radius, strokeWidth: width, fill: 'none' };
  return (
    <View style={{ width: size, height: size }} {...decorative}>
      <Svg width={size} height={size}>
        <Circle {...ring} stroke={getColorWithOpacity(color, 0.18)} />
        {value > 0 && (
          <Circle
            {...ring}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={`${value * length} ${length}`}
            transform={`rotate(-90 ${middle} ${middle})`}
          />
        )}
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
