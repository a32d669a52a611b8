import { WEEKDAYS, type Weekday } from '@contract/codes';
import { formatDate } from '@/foundation/dates';
import { toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { Choices } from '../choices/Choices';
import { daysFrom, weekStart } from './calendarDays';

interface DaysSelectComponentProps {
  selected: readonly Weekday[];
  onChange: (days: Weekday[]) => void;
}

/** Some days of the week. */
export const DaysSelectComponent = ({ selected, onChange }: DaysSelectComponentProps) => (
  <Choices
    look="days"
    multiple
    columns={7}
    label={localize('repeat.weekday')}
    items={daysFrom(weekStart(), 7).map((day) => ({
      value: WEEKDAYS[day.day()]!,
      title: formatDate(day, 'dd'),
      label: formatDate(day, 'dddd'),
    }))}
    isOn={(day) => selected.includes(day)}
    onPress={(day) => onChange(toggled([...selected], day))}
  />
);
