import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { colors, fonts, RfH, RfW, responsiveFontSize, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { letterSize } from '@/platform/letters';
import Svg, { Circle, G, Line, Path, Text, type TextProps } from '@/platform/svg';
import { sideways, slider } from '../choices/slider';
import { useWidth } from '../layout/useWidth';
import { CustomText, type } from '../words/CustomText';
import { apart, type Place, pathThrough } from './curve';

interface ChartPoint extends Place {
  /** What a touch says of it: the value with its unit, and when it was. */
  value?: string;
  text?: string;
  /** In place of that of its series: it needs a look. */
  color?: string;
}

export interface ChartSeries {
  points: ChartPoint[];
  color: string;
  /** The baby's own: in front, with a dot for each value, and each can be touched. */
  dots?: boolean;
  spline?: boolean;
  /** At its right end. */
  label?: string;
  /** The space between the points and these is filled, in place of a line. */
  upTo?: Place[];
  /** What its colour stands for, above the chart. */
  name?: string;
}

interface Axis {
  name: string;
  /** From the first to the last. */
  ticks: number[];
  format: (tick: number) => string;
}

interface LineChartProps {
  series: ChartSeries[];
  x: Axis;
  y: Axis;
}

const HEIGHT = RfH(210);
const TOP = RfH(10);
const FOOT = RfH(24);
const BESIDE = 8;
const BUBBLE = { width: RfW(132), height: RfH(48) * letterSize, gap: 14 };
const LETTER = 6.5;

const nearest = (points: ChartPoint[], x: number) =>
  points.reduce<number | undefined>(
    (best, point, at) => (best === undefined || Math.abs(point.x - x) < Math.abs(points[best]!.x - x) ? at : best),
    undefined,
  );

/** Values over time. Fingers, arrow keys and screen readers go from one to the next. */
export function LineChart({ series, x, y }: LineChartProps) {
  const [width, measure] = useWidth(SCREEN_WIDTH - RfW(58));
  const [touched, setTouched] = useState<ChartPoint>();
  const own = series.find(({ dots }) => dots);
  const points = own?.points ?? [];
  const chosen = points.findIndex((point) => point.x === touched?.x && point.y === touched?.y);

  const roomFor = (words: string[]) => LETTER * Math.max(1, ...words.map((word) => word.length)) + BESIDE;
  const left = Math.max(RfW(30), roomFor(y.ticks.map(y.format)));
  const right = roomFor(series.map(({ label = '' }) => label));
  const scaled = ({ ticks }: Axis, value: number) => (value - ticks[0]!) / (ticks.at(-1)! - ticks[0]!);
  const acrossOf = (value: number) => left + scaled(x, value) * (width - left - right);
  const downOf = (value: number) => TOP + (1 - scaled(y, value)) * (HEIGHT - TOP - FOOT);
  const placed = (all: ChartPoint[]) => all.map((point) => ({ x: acrossOf(point.x), y: downOf(point.y) }));

  const named = series.filter(({ label, points }) => label && points.length);
  const names = apart(
    named.map(({ points }) => downOf(points.at(-1)!.y)),
    LETTER * 2,
  );

  const choose = (at = -1) => points[at] && setTouched(points[at]);
  function follow({ nativeEvent }: GestureResponderEvent) {
    const share = (nativeEvent.locationX - left) / (width - left - right);
    choose(nearest(points, x.ticks[0]! + share * (x.ticks.at(-1)! - x.ticks[0]!)));
  }
  const said = points[chosen] ?? points.at(-1);
  const [marked] = placed(points.slice(chosen, chosen + 1));

  return (
    <View style={styles.named}>
      <View style={styles.head}>
        <CustomText {...type.caption} style={styles.axis}>
          {y.name}
        </CustomText>
        {series.map(
          ({ name, color, upTo }) =>
            name && (
              <View key={name} style={styles.meaning}>
                <View style={[upTo ? styles.patch : styles.stroke, { backgroundColor: color }]} />
                <CustomText {...type.caption}>{name}</CustomText>
              </View>
            ),
        )}
      </View>
      <View
        onLayout={measure}
        {...(said && {
          ...slider({
            name: `${y.name}, ${x.name}`,
            value: points.indexOf(said) + 1,
            min: 1,
            max: points.length,
            text: [said.value, said.text].filter(Boolean).join(', '),
            onMove: (to) => choose(chosen < 0 ? points.length - 1 : to - 1),
          }),
          onStartShouldSetResponder: () => true,
          onResponderGrant: follow,
          onResponderMove: follow,
        })}
        style={styles.chart}
      >
        <Svg width={width} height={HEIGHT} style={styles.drawing} aria-hidden>
          {y.ticks.map((tick) => (
            <Text key={tick} {...word} x={left - BESIDE} y={downOf(tick) + 4} textAnchor="end">
              {y.format(tick)}
            </Text>
          ))}
          {x.ticks.map((tick) => (
            <Text key={tick} {...word} x={acrossOf(tick)} y={HEIGHT - 4} textAnchor="middle">
              {x.format(tick)}
            </Text>
          ))}
          {[...series.filter(({ dots }) => !dots), ...series.filter(({ dots }) => dots)].map(
            ({ points: all, color, dots, spline, upTo }, at) => (
              <G key={at}>
                {upTo ? (
                  <Path d={`${pathThrough(placed([...all, ...upTo.toReversed()]))}Z`} fill={color} />
                ) : (
                  <Path
                    d={pathThrough(placed(all), spline)}
                    fill="none"
                    stroke={color}
                    strokeWidth={dots ? 3 : 1.4}
                    strokeDasharray={dots ? undefined : '4 4'}
                    strokeLinejoin="round"
                    strokeLinecap="round"
                  />
                )}
                {dots &&
                  placed(all).map((place, index) => (
                    <Circle
                      key={index}
                      cx={place.x}
                      cy={place.y}
                      r={4}
                      fill={colors.white}
                      stroke={all[index]!.color ?? color}
                      strokeWidth={2.4}
                    />
                  ))}
              </G>
            ),
          )}
          {named.map(({ label, points: all }, at) => (
            <Text key={label} {...word} x={acrossOf(all.at(-1)!.x) + 6} y={names[at]! + 4}>
              {label}
            </Text>
          ))}
          {marked && (
            <>
              <Line
                x1={marked.x}
                x2={marked.x}
                y1={marked.y}
                y2={HEIGHT - FOOT}
                stroke={own?.color}
                strokeDasharray="2 3"
              />
              <Circle cx={marked.x} cy={marked.y} r={12} fill={own?.color} fillOpacity={0.2} />
              <Circle cx={marked.x} cy={marked.y} r={6} fill={own?.color} stroke={colors.white} strokeWidth={2} />
            </>
          )}
        </Svg>
        {marked && <Bubble {...points[chosen]} at={marked} width={width} />}
      </View>
      <CustomText {...type.caption} style={styles.center}>
        {x.name}
      </CustomText>
    </View>
  );
}

/** Above the point, or below where there is no room. */
function Bubble({ value, text = '', at, width }: Pick<ChartPoint, 'value' | 'text'> & { at: Place; width: number }) {
  const room = Math.min(width, Math.max(BUBBLE.width, (LETTER * text.length + 2 * BESIDE) * letterSize));
  const above = at.y - BUBBLE.gap - BUBBLE.height;
  const place = {
    width: room,
    left: Math.min(width - room, Math.max(0, at.x - room / 2)),
    top: above < 0 ? at.y + BUBBLE.gap : above,
  };
  return (
    <View style={[styles.bubble, place]} aria-hidden>
      <CustomText {...type.value} color={colors.white}>
        {value}
      </CustomText>
      <CustomText {...type.caption} color={colors.white}>
        {text}
      </CustomText>
    </View>
  );
}

const word: TextProps = { fontSize: responsiveFontSize(11.5), fontFamily: fonts.fontRegular, fill: tones.quiet };

const styles = StyleSheet.create({
  named: { gap: RfH(4) }, // room for the ring of the focus
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: RfW(12) },
  axis: { flexGrow: 1 },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: RfW(6) },
  stroke: { width: 16, height: 3, borderRadius: 2 },
  patch: { width: 14, height: 12, borderRadius: 3 },
  chart: { height: HEIGHT, borderRadius: 8, ...sideways },
  drawing: { pointerEvents: 'none' },
  center: { textAlign: 'center' },
  bubble: {
    position: 'absolute',
    height: BUBBLE.height,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
    pointerEvents: 'none',
  },
});
