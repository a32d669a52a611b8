import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';

interface ShadowWrapperContainerProps {
  /** 1: a white panel with shaded sides; 2: a plain shadow. */
  type?: number;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  startColor?: string;
  distance?: number;
  sides?: { bottom?: boolean; top?: boolean; start?: boolean; end?: boolean };
  mainContainer?: StyleProp<ViewStyle>;
  shadowColor?: string;
  shadowOffsetWidth?: number;
  shadowOffsetHeight?: number;
  shadowOpacity?: number;
  shadowRadius?: number;
}

export const ShadowWrapperContainer = memo(function ShadowWrapperContainer({
  type = 1,
  children,
  containerStyle,
  startColor = tones.edge,
  distance = 6,
  sides = { top: true, start: true },
  mainContainer,
  shadowColor = colors.secondary,
  shadowOffsetWidth = 1,
  shadowOffsetHeight = 2,
  shadowOpacity = 0.05,
  shadowRadius = 5,
}: ShadowWrapperContainerProps) {
  if (type === 2) {
    const color = getColorWithOpacity(shadowColor, shadowOpacity);
    const boxShadow = `${shadowOffsetWidth}px ${shadowOffsetHeight}px ${shadowRadius}px ${color}`;
    return <View style={[{ boxShadow }, containerStyle]}>{children}</View>;
  }
  if (type !== 1) return null;
  const cast = (shown: boolean | undefined, x: number, y: number) =>
    shown ? [`${x * distance}px ${y * distance}px ${distance}px ${startColor}`] : [];
  const boxShadow = [
    ...cast(sides.top, 0, -1),
    ...cast(sides.bottom, 0, 1),
    ...cast(sides.start, -1, 0),
    ...cast(sides.end, 1, 0),
  ].join(', ');
  return (
    <View style={[styles.outer, containerStyle]}>
      <View style={[styles.panel, !!boxShadow && { boxShadow }, mainContainer]}>{children}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  outer: { marginTop: RfH(15) },
  panel: {
    width: '100%',
    backgroundColor: colors.white,
    borderTopLeftRadius: RfH(20),
    borderTopRightRadius: RfH(20),
    padding: RfW(24),
  },
});
