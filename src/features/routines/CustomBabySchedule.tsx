import type { Baby } from '@contract/babies';
import type { Day } from '@contract/types';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { keyOf } from '@/components/dates/calendarDays';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { CustomText, type } from '@/components/words/CustomText';
import { useRecordSheet } from '@/features/activities/useRecordSheet';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { NextUp } from './NextUp';
import { RoutineRow } from './RoutineRow';
import { logPlanned, nextOf, type Planned, partsOf } from './routine';

interface CustomBabyScheduleProps {
  planned: Planned[];
  day: Day;
  baby: Baby;
  now: Date;
}

/** The routine of a day, morning to evening. What is done is ticked off, a press on the rest logs it. */
export function CustomBabySchedule({ planned, day, baby, now }: CustomBabyScheduleProps) {
  const next = day === keyOf(now) ? nextOf(planned, now) : undefined;
  return (
    <>
      {next && <NextUp planned={next} now={now} onLog={() => logPlanned(next, baby)} />}
      {partsOf(planned).map((part) => (
        <View key={part.title} style={styles.part}>
          <View style={styles.heading}>
            <CustomText {...type.section} role="heading">
              {localize(part.title)}
            </CustomText>
            {day <= keyOf(now) && (
              <CustomText {...type.quiet}>
                {localize('babySchedule.countDone', {
                  done: part.planned.filter(({ answer }) => answer).length,
                  all: part.planned.length,
                })}
              </CustomText>
            )}
          </View>
          <RoutineCard planned={part.planned} next={next} baby={baby} now={now} />
        </View>
      ))}
    </>
  );
}

interface RoutineCardProps extends Omit<CustomBabyScheduleProps, 'day'> {
  next?: Planned;
}

/** Some of them in one card. */
export function RoutineCard({ planned, next, baby, now }: RoutineCardProps) {
  const [sheet, show] = useRecordSheet(baby);
  const today = keyOf(now);
  function pressOn(one: Planned) {
    const { answer } = one;
    if (answer) return () => show(answer);
    return keyOf(one.at) > today ? undefined : () => logPlanned(one, baby);
  }
  return (
    <Card style={styles.card}>
      {planned.map((one, at) => (
        <Fragment key={one.item.id}>
          {at > 0 && <Separator />}
          <RoutineRow
            planned={one}
            baby={baby}
            isNext={one.item.id === next?.item.id}
            isLate={!one.answer && one.at < now}
            onPress={pressOn(one)}
          />
        </Fragment>
      ))}
      {sheet}
    </Card>
  );
}

const styles = StyleSheet.create({
  part: { gap: RfH(8) },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
  card: { paddingVertical: RfH(2), paddingHorizontal: RfW(12) },
});
