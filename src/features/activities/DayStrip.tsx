import type { Day } from '@contract/types';
import { DayBar } from '@/components/dates/DayBar';

/** A day, or the whole week around it. */
export interface Days {
  day: Day;
  isWeek?: boolean;
}

interface DayStripProps {
  days: Days;
  onChange: (days: Days) => void;
}

/** A week to choose a day from; a second tap on the day takes the choice back. */
export function DayStrip({ days, onChange }: DayStripProps) {
  const { day, isWeek } = days;
  return (
    <DayBar
      day={day}
      selected={isWeek ? null : day}
      onShow={(next) => onChange({ ...days, day: next })}
      onDay={(next) => onChange({ day: next })}
      onTap={(next) => onChange({ day: next, isWeek: next === day && !isWeek })}
    />
  );
}
