import type { Time } from '@contract/types';
import { formatTimeText } from '@/foundation/dates';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { cityOf, ownTimezone, timeHere, timeThere } from '@/foundation/timezones';

export const clockOf = (zone: string) => localize('medicine.clockOf', { zone: cityOf(zone) });

interface Clocks {
  /** One of the plan, for example. */
  time: Time;
  pattern: string;
  /** By whose clock it goes, unless somebody says otherwise. */
  there: string;
  onThere: () => void;
  onHere: () => void;
  /** What else comes of the clock here. */
  note?: string;
}

/** By which clock, where the plan goes by another one than that on the wall, and what each answer means. */
export function askClock({ time, pattern, there, onThere, onHere, note = '' }: Clocks) {
  const shown = (one: Time) => formatTimeText(one, pattern);
  const apart = localize('medicine.clocksApart', {
    time: shown(time),
    place: cityOf(there),
    here: shown(timeHere(time, there)),
    there: shown(timeThere(time, there)),
  });
  alertBox(localize('medicine.whichClock'), `${apart} ${note}`.trim(), {
    positiveText: clockOf(there),
    onPositiveClick: onThere,
    middleText: clockOf(ownTimezone()),
    onMiddleClick: onHere,
    negativeText: localize('common.cancel'),
    cancelable: true,
  });
}
