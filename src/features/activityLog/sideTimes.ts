import type { Iso } from '@contract/types';
import type { Side } from '@/features/timers/record';
import type { ActivityTimer } from '@/features/timers/useActivityTimer';
import { differenceInTime } from '@/foundation/dates';
import { endingAt } from './log';

/** How long something lasted on each breast, in seconds. */
export interface SideTimes extends Record<Side, number> {
  startDate: Iso;
  endDate: Iso;
}

export const wholeTime = ({ left, right }: Record<Side, number>) => left + right;

/** Only the whole is known: each side gets half of it. */
export function halved(startDate: Iso, endDate: Iso): SideTimes {
  const whole = differenceInTime(startDate, endDate);
  const left = Math.floor(whole / 2);
  return { startDate, endDate, left, right: whole - left };
}

/** A side lasted longer, or not as long: the end stays. */
export function withSide({ endDate, left, right }: SideTimes, changed: Partial<Record<Side, number>>): SideTimes {
  const sides = { left, right, ...changed };
  return { ...sides, endDate, startDate: endingAt(endDate, wholeTime(sides)).startDate };
}

/** Linked sides ran at the same time. */
export const timedSides = (timer: ActivityTimer, endDate: Iso): SideTimes => ({
  startDate: endingAt(endDate, timer.seconds()).startDate,
  endDate,
  left: timer.seconds('left'),
  right: timer.seconds('right'),
});
