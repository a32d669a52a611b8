import dayjs from 'dayjs';
import { useState } from 'react';
import { Stepper } from '@/components/choices/Stepper';
import { keyOf } from '@/components/dates/calendarDays';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { type Period, stepped, titleOf } from '@/components/dates/period';
import { useToday } from '@/components/dates/useToday';
import { useBaby } from '@/features/babies/useBaby';
import { localize } from '@/foundation/texts';

interface DayStepperProps {
  day: Period['day'];
  onDay: (day: Period['day']) => void;
}

/** A day, with the way to the one before, the one after and any other. */
export function DayStepper({ day, onDay }: DayStepperProps) {
  const today = useToday();
  const { dob } = useBaby();
  const [isPicking, setPicking] = useState(false);
  const period: Period = { mode: 'day', day };
  return (
    <>
      <Stepper
        title={titleOf(period, today)}
        names={[localize('common.previousDay'), localize('common.nextDay')]}
        onStep={(by) => onDay(stepped(period, by).day)}
        onPress={() => setPicking(true)}
        open={isPicking}
      />
      <DateTimePicker
        modalOpen={isPicking}
        setOpen={setPicking}
        mode="date"
        date={day}
        setDate={(date) => onDay(keyOf(date))}
        minimumDate={dob && dayjs(dob).subtract(1, 'year').toISOString()}
        maximumDate={dayjs(today).add(1, 'year').toISOString()}
      />
    </>
  );
}
