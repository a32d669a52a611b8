import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { useToday } from '@/components/dates/useToday';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, is24Hours } from '@/foundation/dates';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { blocksOf, type Timed } from './clock';

interface TimeGridProps<Record> {
  days: string[];
  records: Record[];
  colorOf: (record: Record) => string | undefined;
  /** What a block says to those who can't see it. */
  nameOf: (record: Record) => string;
  onPress: (record: Record) => void;
}

const HOUR = RfH(20);
/** What takes no time is still to be seen and pressed. */
const LEAST = RfH(7);
const LABELLED = [0, 3, 6, 9, 12, 15, 18, 21];

/** Days side by side, midnight on top: records stand at their times. */
export function TimeGrid<Record extends Timed & { id: string }>({
  days,
  records,
  colorOf,
  nameOf,
  onPress,
}: TimeGridProps<Record>) {
  const today = useToday();
  const hourPattern = is24Hours(useSelector(defaultUnitsSelector)) ? 'HH' : 'h a';
  return (
    <View style={styles.row}>
      <View style={styles.hours} aria-hidden>
        {LABELLED.map((hour) => (
          <CustomText key={hour} {...type.caption} {...small} style={[styles.hour, { top: hour * HOUR - RfH(7) }]}>
            {formatDate(new Date(2000, 0, 1, hour), hourPattern)}
          </CustomText>
        ))}
      </View>
      {days.map((day) => (
        <View key={day} style={styles.column}>
          <View style={styles.heading}>
            <CustomText {...type.caption} {...small}>
              {formatDate(day, 'dd')}
            </CustomText>
            <CustomText
              {...type.value}
              fontSize={responsiveFontSize(14)}
              color={day === today ? colors.primary : colors.secondary}
            >
              {formatDate(day, 'D')}
            </CustomText>
          </View>
          <View style={styles.day}>
            {LABELLED.map((hour) => (
              <View key={hour} style={[styles.line, { top: hour * HOUR }]} />
            ))}
            {blocksOf(records, day).map(({ record, from, to }) => (
              <Touch
                key={record.id}
                label={nameOf(record)}
                onPress={() => onPress(record)}
                hitSlop={{ top: 6, bottom: 6 }}
                style={[
                  styles.block,
                  {
                    top: Math.min((from / 60) * HOUR, 24 * HOUR - LEAST),
                    height: Math.max(LEAST, ((to - from) / 60) * HOUR),
                    backgroundColor: colorOf(record) ?? colors.defaultEventColor,
                  },
                ]}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const small = { fontSize: responsiveFontSize(11), fontFamily: fonts.fontRegular };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3 },
  hours: { width: RfW(34), marginTop: RfH(46) },
  hour: { position: 'absolute', left: 0, fontVariant: ['tabular-nums'] },
  column: { flex: 1 },
  heading: { height: RfH(46), alignItems: 'center' },
  day: {
    height: 24 * HOUR,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: getColorWithOpacity(colors.primary, 0.04),
  },
  line: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: tones.separator },
  block: { position: 'absolute', left: 2, right: 2, borderRadius: 4 },
});
