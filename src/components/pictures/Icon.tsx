import { View } from 'react-native';
import { colors, tones } from '@/foundation/theme';
import Svg, { Path } from '@/platform/svg';
import { shapes } from './IconShapes';

export type IconName = keyof typeof shapes;

interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  strokeWidth?: number;
  /** What the shape is filled with, for a heart that is set or a star that is given. */
  fill?: string;
  /** Only for an icon that says something no text beside it says: screen readers pass over all others. */
  label?: string;
}

/** Passed over by screen readers. */
export const decorative = {
  'aria-hidden': true,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const;

/** The thin line icons of all controls. */
export const Icon = ({
  name,
  size = 24,
  color = colors.secondary,
  strokeWidth = 1.8,
  fill = 'none',
  label,
}: IconProps) => (
  <Svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    {...(label ? { role: 'img', 'aria-label': label, accessible: true, accessibilityLabel: label } : decorative)}
  >
    <Path
      d={shapes[name]}
      fill={fill}
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** At the end of a row that leads somewhere. The arrow's tip, not its frame, stands on the edge of the row. */
export const Onward = () => (
  <View style={{ marginRight: -5 }}>
    <Icon name="chevron-right" size={18} color={tones.quiet} />
  </View>
);
