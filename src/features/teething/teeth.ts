import type { Activity, Teething } from '@contract/activities';
import { TOOTH, TOOTH_DIRECTION, TOOTH_POSITION, type Tooth } from '@contract/codes';
import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import { differenceInMonth } from '@/foundation/dates';

const { UPPER, LOWER } = TOOTH_POSITION;
const { LEFT, RIGHT } = TOOTH_DIRECTION;

/** One of the 20 milk teeth; left and right are the baby's. */
export type Place = Pick<Teething, 'tooth' | 'position' | 'direction'>;

/** Its name in records: "first_molar_lower_right". */
export const teethKeyOf = ({ tooth, position, direction }: Place) => [tooth, position, direction].join('_');

export const isSameTooth = (one?: Place, other?: Place) => !!one && !!other && teethKeyOf(one) === teethKeyOf(other);

/** From the middle of a jaw to its end. */
const OUTWARDS = [TOOTH.CENTRAL_INCISOR, TOOTH.LATERAL_INCISOR, TOOTH.CANINE, TOOTH.FIRST_MOLAR, TOOTH.SECOND_MOLAR];

/** As somebody sees them who looks at the baby: each jaw from the baby's right to its left. */
export const listTeeths: Place[] = [UPPER, LOWER].flatMap((position) => [
  ...OUTWARDS.toReversed().map((tooth) => ({ tooth, position, direction: RIGHT })),
  ...OUTWARDS.map((tooth) => ({ tooth, position, direction: LEFT })),
]);

export interface Eruption extends Pick<Place, 'tooth' | 'position'> {
  /** When it comes, in months, and when it falls out, in years. */
  erupt: readonly [from: number, to: number];
  shed: readonly [from: number, to: number];
}

const row =
  (position: Place['position']) =>
  (tooth: Tooth, erupt: Eruption['erupt'], shed: Eruption['shed']): Eruption => ({ tooth, position, erupt, shed });
const upper = row(UPPER);
const lower = row(LOWER);

export const upperTeethData = [
  upper(TOOTH.CENTRAL_INCISOR, [8, 12], [6, 7]),
  upper(TOOTH.LATERAL_INCISOR, [9, 13], [7, 8]),
  upper(TOOTH.CANINE, [16, 22], [10, 12]),
  upper(TOOTH.FIRST_MOLAR, [13, 19], [9, 11]),
  upper(TOOTH.SECOND_MOLAR, [25, 33], [10, 12]),
];

export const lowerTeethData = [
  lower(TOOTH.SECOND_MOLAR, [23, 31], [10, 12]),
  lower(TOOTH.FIRST_MOLAR, [14, 18], [9, 11]),
  lower(TOOTH.CANINE, [17, 23], [9, 12]),
  lower(TOOTH.LATERAL_INCISOR, [10, 16], [7, 8]),
  lower(TOOTH.CENTRAL_INCISOR, [6, 10], [6, 7]),
];

/** Left and right come at the same age. */
export const eruptionOf = ({ tooth, position }: Place) =>
  [...upperTeethData, ...lowerTeethData].find((row) => row.tooth === tooth && row.position === position)!;

/** Whether it may be there by that age, in months. */
export const isDue = (place: Place, months: number) => eruptionOf(place).erupt[0] <= months;

/** Whether a tooth that came that day came before or after most others of its kind. */
export function unusual(place: Place, dob: Iso, day: Iso): 'early' | 'late' | undefined {
  const months = differenceInMonth(dob, day);
  const [from, to] = eruptionOf(place).erupt;
  if (months < from) return 'early';
  return months > to ? 'late' : undefined;
}

/** The last month of age that can be looked at: by then all teeth have come. */
export const LAST_MONTH = 36;

/** What was there at the end of a month of age; 0 stands for all months. */
export const recordedBy = (records: Activity[] = [], dob: Iso, month: number) => {
  if (!month) return records;
  const end = dayjs(dob).add(month, 'month');
  return records.filter(({ startDate }) => !dayjs(startDate).isAfter(end, 'day'));
};

/** The record of each tooth that has come; the newest, where it was logged twice. */
export function eruptedTeeths(newestFirst: Activity[] = []): Map<string, Activity> {
  return new Map(
    newestFirst
      .toReversed()
      .flatMap((record) => (record.teething ? [[teethKeyOf(record.teething), record] as const] : [])),
  );
}

/** How each tooth stands at an age in months; which are due nobody can say before the records are known. */
export const stateAt = (erupted: Map<string, Activity>, months?: number) => (place: Place) => {
  if (erupted.has(teethKeyOf(place))) return 'through';
  return months !== undefined && isDue(place, months) ? 'due' : undefined;
};
