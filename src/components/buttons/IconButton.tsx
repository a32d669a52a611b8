import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/foundation/theme';
import { Icon, type IconName } from '../pictures/Icon';
import { Touch } from './Touch';

interface IconButtonProps {
  icon: IconName;
  /** What it does, for those who can't see its icon. */
  label: string;
  onPress?: () => void;
  /** Of the icon. */
  size?: number;
  color?: string;
  /** Of the circle behind the icon: the room that the button takes. */
  circle?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Over the circle: a mark. */
  children?: ReactNode;
}

/** What a thumb hits. */
const REACH = 44;

/** An icon that can be pressed. However small it is drawn, the thumb has its room: it reaches beyond the circle. */
export const IconButton = ({
  icon,
  label,
  onPress,
  size = 20,
  color = colors.secondary,
  circle = size,
  backgroundColor,
  style,
  children,
}: IconButtonProps) => (
  <Touch label={label} onPress={onPress} style={[styles.reach, { margin: (circle - REACH) / 2 }, style]}>
    <View style={[styles.circle, { width: circle, height: circle, borderRadius: circle / 2, backgroundColor }]}>
      <Icon name={icon} size={size} color={color} />
      {children}
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  reach: { width: REACH, height: REACH, borderRadius: REACH / 2, alignItems: 'center', justifyContent: 'center' },
  circle: { alignItems: 'center', justifyContent: 'center' },
});
