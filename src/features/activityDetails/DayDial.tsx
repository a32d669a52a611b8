import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, is24Hours } from '@/foundation/dates';
import { colors, fonts, getColorWithOpacity, RfH, tones } from '@/foundation/theme';
import Svg, { Circle, Text } from '@/platform/svg';
import { arcsOf, dialOf, type Timed } from './clock';

interface DayDialProps<Record> {
  day: string;
  records: Record[];
  /** A record without a colour keeps its place empty. */
  colorOf: (record: Record) => string | undefined;
  /** In the middle. */
  children?: ReactNode;
}

/** Drawn in a box of this size, with the middle at 0. */
const BOX = 290;
const RING = { radius: 97, width: 44 };
const LENGTH = 2 * Math.PI * RING.radius;
const HOURS = Array.from({ length: 12 }, (_, at) => at * 2);

const ring = { r: RING.radius, fill: 'none', strokeWidth: RING.width };

/** A day around the clock, midnight on top. */
export function DayDial<Record extends Timed>({ day, records, colorOf, children }: DayDialProps<Record>) {
  const hasAllHours = is24Hours(useSelector(defaultUnitsSelector));
  const slots = dialOf(records, day, colorOf);
  const slot = LENGTH / slots.length;
  return (
    <View style={styles.dial}>
      <Svg width="100%" height="100%" viewBox={`${-BOX / 2} ${-BOX / 2} ${BOX} ${BOX}`} aria-hidden>
        <Circle {...ring} stroke={getColorWithOpacity(colors.primary, 0.07)} />
        {arcsOf(slots).map(({ from, to, color, isOfOtherDay }) => (
          <Circle
            key={from}
            {...ring}
            stroke={color}
            strokeOpacity={isOfOtherDay ? 0.25 : 1}
            strokeDasharray={`${(to - from) * slot} ${LENGTH}`}
            transform={`rotate(${(from / slots.length) * 360 - 90})`}
          />
        ))}
        {HOURS.map((hour) => {
          const angle = (hour / 12) * Math.PI;
          return (
            <Text
              key={hour}
              x={Math.sin(angle) * 134}
              y={4.5 - Math.cos(angle) * 134}
              fontSize={12.5}
              fontFamily={fonts.fontRegular}
              fill={tones.quiet}
              textAnchor="middle"
            >
              {hasAllHours ? hour : formatDate(new Date(2000, 0, 1, hour), hour % 12 ? 'h' : 'h a')}
            </Text>
          );
        })}
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.middle]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  dial: { width: RfH(BOX), height: RfH(BOX), alignSelf: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center', gap: 2 },
});
