import type { Baby } from '../babies';

export type Birth = Partial<Pick<Baby, 'isBornPreTerm' | 'gaAtDelivery'>>;

const DUE_WEEKS = 40;
const WEEKS_A_MONTH = 4.35;

/** How long before it was due a baby was born, in weeks; 0 from full term on. */
export const weeksEarly = ({ isBornPreTerm, gaAtDelivery }: Birth) =>
  isBornPreTerm && gaAtDelivery ? Math.round(DUE_WEEKS - gaAtDelivery) : 0;

/** Until a baby was due there are no others to compare it with. */
export const isBeforeDue = (baby: Birth, daysOld: number) => daysOld < weeksEarly(baby) * 7;

export const monthsEarly = (baby: Birth) => weeksEarly(baby) / WEEKS_A_MONTH;
