import { type CSSProperties, createElement } from 'react';
import { StyleSheet } from 'react-native';
import type * as Native from 'react-native-svg';

/** Browsers draw them by themselves, and would narrow them beside a long text. */
export const Circle = 'circle' as unknown as typeof Native.Circle;
export const Defs = 'defs' as unknown as typeof Native.Defs;
export const Ellipse = 'ellipse' as unknown as typeof Native.Ellipse;
export const G = 'g' as unknown as typeof Native.G;
export const Line = 'line' as unknown as typeof Native.Line;
export const LinearGradient = 'linearGradient' as unknown as typeof Native.LinearGradient;
export const Path = 'path' as unknown as typeof Native.Path;
export const Rect = 'rect' as unknown as typeof Native.Rect;
export const Stop = 'stop' as unknown as typeof Native.Stop;
export const Text = 'text' as unknown as typeof Native.Text;

export default function Svg({ width, height, viewBox, role, style, children, ...props }: Native.SvgProps) {
  const said = { role, 'aria-label': props['aria-label'], 'aria-hidden': props['aria-hidden'] };
  return createElement(
    'svg',
    { width, height, viewBox, ...said, style: { flexShrink: 0, ...(StyleSheet.flatten(style) as CSSProperties) } },
    children,
  );
}
