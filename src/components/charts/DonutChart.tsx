import { View } from 'react-native';
import { tones } from '@/foundation/theme';
import Svg, { Circle } from '@/platform/svg';
import { decorative } from '../pictures/Icon';

interface DonutChartProps {
  parts: { value: number; color: string }[];
  size: number;
}

/** The parts of a whole. The words beside it say the same. */
export function DonutChart({ parts, size }: DonutChartProps) {
  const width = size / 6;
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: width, fill: 'none' };
  const whole = parts.reduce((sum, { value }) => sum + value, 0);
  const startOf = (at: number) => parts.slice(0, at).reduce((sum, { value }) => sum + value, 0) / whole;
  return (
    <View style={{ width: size, height: size, transform: [{ rotate: '-90deg' }] }} {...decorative}>
      <Svg width={size} height={size}>
        <Circle {...ring} stroke={tones.trough} />
        {parts.map(
          ({ value, color }, at) =>
            value > 0 && (
              <Circle
                key={color}
                {...ring}
                stroke={color}
                strokeDasharray={`${(value / whole) * length} ${length}`}
                strokeDashoffset={-startOf(at) * length}
              />
            ),
        )}
      </Svg>
    </View>
  );
}
