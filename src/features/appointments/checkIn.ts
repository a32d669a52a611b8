import type { Appointment } from '@contract/appointments';

const MINUTE = 60_000;
/** Whole minutes: it opens as soon as less than 16 remain. */
const AHEAD = 15;

/** When check-in opens. It never closes again: some write down a visit on the next day. */
const opensAt = (start: string) => new Date(Date.parse(start) - (AHEAD + 1) * MINUTE + 1);

type Visit = Pick<Appointment, 'startDate' | 'isCheckedIn'>;

/** Too early to check in, or to add what belongs to the visit. */
export const isAhead = ({ startDate, isCheckedIn }: Visit, now: Date) => !isCheckedIn && now < opensAt(startDate);
export const isOverdue = ({ startDate, isCheckedIn }: Visit, now: Date) => !isCheckedIn && now > new Date(startDate);
