import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { slider } from '@/components/choices/slider';
import { useWidth } from '@/components/layout/useWidth';
import { useReducedMotion } from '@/components/motion';
import { decorative } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, fonts, RfH, RfW, responsiveFontSize, SCREEN_WIDTH, tones } from '@/foundation/theme';
import Svg, { Defs, LinearGradient, Path, Stop, Text, type TextProps } from '@/platform/svg';

interface RulerScaleListProps {
  /** The unit of its ticks. */
  name: string;
  /** The tick under the mark; the first is 0. */
  value: number;
  last: number;
  onChange: (tick: number) => void;
  /** A long tick with its figure comes after so many. */
  every: number;
  figureOf: (tick: number) => string;
  /** The amount as people say it. */
  text: string;
}

const GAP = 14;
const HEIGHT = RfH(78);
const TOP = 12;
const LONG = RfH(30);
const SHORT = RfH(18);
/** How long it runs on when a finger flicks it, and after how long a finger holds it still. */
const RUN = 700;
const STILL = 60;

/** A ruler that is drawn along under a mark. It follows the finger, runs on, and comes to rest on a tick. */
export function RulerScaleList({ name, value, last, onChange, every, figureOf, text }: RulerScaleListProps) {
  const [width, measure] = useWidth(SCREEN_WIDTH - RfW(32));
  /** Between two ticks, while it moves. */
  const [moving, setMoving] = useState<number>();
  const finger = useRef({ x: 0, start: 0, speed: 0, time: 0 });
  const frame = useRef(0);
  const isCalm = useReducedMotion();
  const latest = useRef({ value, onChange });
  useEffect(() => {
    latest.current = { value, onChange };
  });
  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  const within = (place: number) => Math.min(last, Math.max(0, place));
  function go(tick: number) {
    const { value, onChange } = latest.current;
    if (within(tick) !== value) onChange(within(tick));
  }
  function move(place: number) {
    setMoving(within(place));
    go(Math.round(place));
  }

  function runTo(tick: number, from: number) {
    const began = performance.now();
    frame.current = requestAnimationFrame(function step(now) {
      const left = 1 - Math.min(1, (now - began) / RUN);
      move(tick - (tick - from) * left ** 3);
      if (left) frame.current = requestAnimationFrame(step);
      else setMoving(undefined);
    });
  }

  const placeOf = ({ nativeEvent }: GestureResponderEvent) =>
    within(finger.current.start - (nativeEvent.pageX - finger.current.x) / GAP);
  function grab({ nativeEvent }: GestureResponderEvent) {
    cancelAnimationFrame(frame.current);
    finger.current = { x: nativeEvent.pageX, start: moving ?? value, speed: 0, time: nativeEvent.timestamp };
    return true; // the sheet under it stays where it is
  }
  function follow(event: GestureResponderEvent) {
    const place = placeOf(event);
    const { time } = finger.current;
    const { timestamp } = event.nativeEvent;
    finger.current.speed = (place - (moving ?? value)) / Math.max(1, timestamp - time);
    finger.current.time = timestamp;
    move(place);
  }
  function release(event: GestureResponderEvent) {
    const place = placeOf(event);
    const { speed, time } = finger.current;
    const isStill = isCalm || event.nativeEvent.timestamp - time > STILL;
    const tick = within(Math.round(place + (isStill ? 0 : (speed * RUN) / 3)));
    if (isCalm || tick === place) {
      setMoving(undefined);
      go(tick);
    } else runTo(tick, place);
  }

  return (
    <View
      {...slider({ name, value, max: last, text, onMove: go, leap: every })}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={() => setMoving(undefined)}
      onLayout={measure}
      style={styles.ruler}
    >
      <CustomText {...type.caption} style={styles.name}>
        {name}
      </CustomText>
      <Ticks {...{ width, last, every, figureOf }} place={moving ?? value} value={value} />
    </View>
  );
}

type TicksProps = Pick<RulerScaleListProps, 'value' | 'last' | 'every' | 'figureOf'> & { width: number; place: number };

/** As much of it as is in sight, paler towards its ends. */
function Ticks({ width, place, value, last, every, figureOf }: TicksProps) {
  const middle = width / 2;
  const around = middle / GAP;
  const first = Math.max(0, Math.ceil(place - around));
  const seen = Array.from({ length: Math.min(last, Math.floor(place + around)) - first + 1 }, (_, at) => first + at);
  const xOf = (tick: number) => middle + (tick - place) * GAP;
  const isLong = (tick: number) => tick % every === 0;
  const path = (ticks: number[], length: number) => ticks.map((tick) => `M${xOf(tick)} ${TOP}v${length}`).join('');
  const figures = seen.filter((tick) => isLong(tick) && Math.abs(xOf(tick) - middle) > 30);
  return (
    <Svg width={width} height={HEIGHT} style={styles.drawing} {...decorative}>
      <Defs>
        <LinearGradient id="sight" gradientUnits="userSpaceOnUse" x1={0} x2={width} y1={0} y2={0}>
          {[0, 0.25, 0.75, 1].map((offset) => (
            <Stop
              key={offset}
              offset={offset}
              stopColor={colors.secondary}
              stopOpacity={offset === 0 || offset === 1 ? 0 : 1}
            />
          ))}
        </LinearGradient>
      </Defs>
      <Path
        d={path(
          seen.filter((tick) => !isLong(tick)),
          SHORT,
        )}
        stroke="url(#sight)"
        strokeOpacity={0.35}
      />
      <Path d={path(seen.filter(isLong), LONG)} stroke="url(#sight)" strokeWidth={1.6} />
      {figures.map((tick) => (
        <Text key={tick} {...word} x={xOf(tick)} fill={tones.quiet}>
          {figureOf(tick)}
        </Text>
      ))}
      <Path d={`M${middle} 8v${TOP + LONG + 2}`} stroke={colors.primary} strokeWidth={2} />
      <Path d={`M${middle - 7} 0h14l-7 10z`} fill={colors.primary} />
      <Text {...word} x={middle} fill={colors.primary} fontFamily={fonts.fontSemibold}>
        {figureOf(value)}
      </Text>
    </Svg>
  );
}

const word: TextProps = {
  y: TOP + LONG + 26,
  textAnchor: 'middle',
  fontSize: responsiveFontSize(14),
  fontFamily: fonts.fontRegular,
};

/** In a browser, sideways is ours and up and down is the sheet's. */
const sideways = { touchAction: 'pan-y', userSelect: 'none', cursor: 'grab' } as object as ViewStyle;

const styles = StyleSheet.create({
  ruler: { gap: RfH(6), borderRadius: 8, ...sideways },
  name: { textAlign: 'center' },
  drawing: { pointerEvents: 'none' },
});
