import { WEEKDAYS, type Weekday } from '@contract/codes';
import { formatDate } from '@/foundation/dates';
import { toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { Choices } from '../choices/Choices';

interface DaysSelectComponentProps {
  selected: readonly Weekday[];
  onChange: (days: Weekday[]) => void;
}

const A_SUNDAY = '2023-01-01';
const nameOf = (at: number, pattern: string) => formatDate(new Date(`${A_SUNDAY}T12:00`).getTime() + at * DAY, pattern);
const DAY = 24 * 3600 * 1000;

/** Some days of the week. */
export const DaysSelectComponent = ({ selected, onChange }: DaysSelectComponentProps) => (
  <Choices
    look="days"
    multiple
    columns={7}
    label={localize('repeat.weekday')}
    items={WEEKDAYS.map((value, at) => ({ value, title: nameOf(at, 'dd'), label: nameOf(at, 'dddd') }))}
    isOn={(day) => selected.includes(day)}
    onPress={(day) => onChange(toggled([...selected], day))}
  />
);
