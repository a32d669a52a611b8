import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { useToday } from '@/components/dates/useToday';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, is24Hours } from '@/foundation/dates';
import { chunk } from '@/foundation/helpers';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { blocksOf, type Timed } from './clock';

interface TimeGridProps<Record> {
  /** Of a week, or of a month. */
  days: string[];
  records: Record[];
  colorOf: (record: Record) => string | undefined;
  /** What a control says to those who can't see its records. */
  nameOf: (days: string[], records: Record[]) => string;
  /** Of a week, a record or a day is pressed; of a month, a week. */
  onPress: (days: string[], record?: Record) => void;
}

const HOUR = RfH(20);
/** What takes no time is still to be seen. */
const LEAST = RfH(7);
/** A finger may be this far from the record that it means. */
const REACH = RfH(18);
const LABELLED = [0, 3, 6, 9, 12, 15, 18, 21];

/**
 * Days side by side, midnight on top: records stand at their times. Keys and screen readers go from day to day, or from
 * week to week, and not through a hundred marks.
 */
export function TimeGrid<Record extends Timed>({ days, records, colorOf, nameOf, onPress }: TimeGridProps<Record>) {
  const hourPattern = is24Hours(useSelector(defaultUnitsSelector)) ? 'HH' : 'h a';
  const isWeek = days.length <= 7;
  return (
    <View style={styles.row}>
      <View style={styles.hours} aria-hidden>
        {LABELLED.map((hour) => (
          <CustomText key={hour} {...small} style={[styles.hour, { top: hour * HOUR - RfH(7) }]}>
            {formatDate(new Date(2000, 0, 1, hour), hourPattern)}
          </CustomText>
        ))}
      </View>
      {chunk(days, isWeek ? 1 : 7).map((part) => {
        const columns = part.map((day) =>
          blocksOf(records, day)
            .map(({ record, from, to }) => ({
              record,
              top: Math.min((from / 60) * HOUR, 24 * HOUR - LEAST),
              height: Math.max(LEAST, ((to - from) / 60) * HOUR),
              backgroundColor: colorOf(record) ?? colors.defaultEventColor,
            }))
            // The feed of a night lies on its sleep.
            .sort((one, other) => other.height - one.height),
        );
        const blocks = columns.flat();
        function press(event: GestureResponderEvent) {
          const y = heightOf(event) - HEADING;
          const distance = ({ top, height }: (typeof blocks)[number]) => Math.max(top - y, y - top - height, 0);
          const nearest = blocks.toReversed().sort((one, other) => distance(one) - distance(other))[0];
          onPress(part, isWeek && nearest && distance(nearest) < REACH ? nearest.record : undefined);
        }
        return (
          <Touch
            key={part[0]}
            label={nameOf(part, [...new Set(blocks.map(({ record }) => record))])}
            onPress={press}
            style={{ flex: part.length }}
          >
            <View style={styles.untouched}>
              <Heading day={part[0]!} isWeek={isWeek} />
              <View style={styles.columns}>
                {columns.map((column, at) => (
                  <View key={part[at]} style={styles.day}>
                    {LABELLED.map((hour) => (
                      <View key={hour} style={[styles.line, { top: hour * HOUR }]} />
                    ))}
                    {column.map(({ record: _, ...place }, index) => (
                      <View key={index} style={[styles.block, isWeek ? styles.wide : styles.narrow, place]} />
                    ))}
                  </View>
                ))}
              </View>
            </View>
          </Touch>
        );
      })}
    </View>
  );
}

/** How far below the top of the control it was pressed; nowhere, if by a key or a screen reader. */
function heightOf({ nativeEvent }: GestureResponderEvent) {
  const { locationY, offsetY, detail } = nativeEvent as { locationY?: number; offsetY?: number; detail?: number };
  return locationY ?? (detail ? offsetY : undefined) ?? Number.NaN;
}

function Heading({ day, isWeek }: { day: string; isWeek: boolean }) {
  const isToday = day === useToday();
  return (
    <View style={[styles.heading, isWeek && styles.middle]}>
      {isWeek && <CustomText {...small}>{formatDate(day, 'dd')}</CustomText>}
      <CustomText
        {...type.value}
        fontSize={responsiveFontSize(14)}
        color={isToday ? colors.primary : colors.secondary}
        maxFontSizeMultiplier={MOST}
      >
        {formatDate(day, 'D')}
      </CustomText>
    </View>
  );
}

/** Seven columns have no more room. */
const MOST = 1.3;
const HEADING = RfH(46);

const small = {
  ...type.caption,
  fontSize: responsiveFontSize(11),
  fontFamily: fonts.fontRegular,
  maxFontSizeMultiplier: MOST,
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3 },
  hours: { width: RfW(34), marginTop: HEADING },
  hour: { position: 'absolute', left: 0, fontVariant: ['tabular-nums'] },
  untouched: { pointerEvents: 'none' }, // so that a press is measured from the top of its control
  heading: { height: HEADING, justifyContent: 'center' }, // a month names the first day of seven
  middle: { alignItems: 'center' },
  columns: { flexDirection: 'row', gap: 1 },
  day: {
    flex: 1,
    height: 24 * HOUR,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: getColorWithOpacity(colors.primary, 0.04),
  },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: tones.separator },
  block: { position: 'absolute', borderRadius: 4 },
  wide: { left: 2, right: 2 },
  narrow: { left: 0, right: 0, borderRadius: 2 },
});
