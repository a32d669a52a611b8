import type { Day, DoseTime, Time } from '@contract/types';

/** One dose of a plan: that of a day and a time of day. */
export type Due = { day: Day; timeOfDay: DoseTime };

const minutesOf = (time: Time) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3));
const apart = (one: DoseTime, other: DoseTime) => Math.abs(minutesOf(one.time) - minutesOf(other.time));
const isOfSameSlot = (one: DoseTime, other: DoseTime) => one.timeOfDay === other.timeOfDay;
const NEAR = 4 * 60;

const STANDS_FOR = [
  (one: DoseTime, other: DoseTime) => isOfSameSlot(one, other) && one.time === other.time,
  isOfSameSlot,
  (one: DoseTime, other: DoseTime) => apart(one, other) <= NEAR,
];

/**
 * What a plan still asks for. A dose that was given stands for one of its day, also after the plan was changed: for that of
 * its own time, else that of its part of the day, else the nearest. A baby that had its morning dose gets no second one
 * because the morning has another name now.
 */
export const openDoses = (days: Day[], planned: DoseTime[], settled: Due[]): Due[] =>
  days.flatMap((day) => {
    let rest = settled.filter((dose) => dose.day === day);
    let left = planned;
    for (const standsFor of STANDS_FOR) {
      rest = rest.filter(({ timeOfDay }) => {
        const candidates = left.filter((dose) => standsFor(dose, timeOfDay));
        const [nearest] = candidates.sort((one, other) => apart(one, timeOfDay) - apart(other, timeOfDay));
        left = left.filter((dose) => dose !== nearest);
        return !nearest;
      });
    }
    return left.map((timeOfDay) => ({ day, timeOfDay }));
  });
