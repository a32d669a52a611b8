import type { Activity } from '@contract/activities';
import { partIn } from '@contract/rules/ofPeriod';
import dayjs from 'dayjs';
import { getEndOfday, getStartOfday } from '@/foundation/dates';

// Where records lie on the clock of a day. Everything follows the clock on the wall: what lasts from half past one to
// half past three ends at half past three, also in the night in which the hour between them is left out.

export type Timed = Pick<Activity, 'startDate' | 'endDate'>;

const MINUTES_A_DAY = 24 * 60;
const A_SLOT = 6;
const SLOTS = MINUTES_A_DAY / A_SLOT;
const STEP = A_SLOT * 60_000;

const minuteOf = (time: Date) => time.getHours() * 60 + time.getMinutes();

/** A moment between two slots belongs to both. */
function slotsAt(time: Date) {
  const place = minuteOf(time) / A_SLOT;
  return Number.isInteger(place) && place > 0 ? [place - 1, place] : [Math.floor(place)];
}

/** The moments of a record, six minutes apart. */
function pointsOf({ startDate, endDate }: Timed): Date[] {
  const start = Date.parse(startDate);
  const count = Math.floor((Date.parse(endDate || startDate) - start) / STEP) + 1;
  return Array.from({ length: Math.max(0, count) }, (_, at) => new Date(start + at * STEP));
}

/** What fills a slot of the dial. */
export interface Fill {
  color?: string;
  /** The night before or after: it goes on over midnight, but belongs to the next day round. */
  isOfOtherDay: boolean;
}

/**
 * The 240 slots of the dial. Where records share one, the first in the list shows, but always one of this day before the
 * evening of yesterday.
 */
export function dialOf<Record extends Timed>(
  records: Record[],
  day: string,
  colorOf: (record: Record) => string | undefined,
): (Fill | undefined)[] {
  const start = dayjs(day).startOf('day').valueOf();
  const end = dayjs(day).add(1, 'day').startOf('day').valueOf();
  const slots = new Array<Fill | undefined>(SLOTS).fill(undefined);
  for (const record of records) {
    const color = colorOf(record);
    for (const time of pointsOf(record)) {
      const isOfOtherDay = time.valueOf() < start || time.valueOf() >= end;
      for (const slot of slotsAt(time)) {
        const held = slots[slot];
        if (!held || (held.isOfOtherDay && !isOfOtherDay)) slots[slot] = { color, isOfOtherDay };
      }
    }
  }
  return slots;
}

/** A stretch of the dial in one colour: slots from `from` up to `to`. */
interface Arc extends Fill {
  from: number;
  to: number;
}

export function arcsOf(slots: (Fill | undefined)[]): Arc[] {
  const arcs: Arc[] = [];
  slots.forEach((fill, at) => {
    if (!fill?.color) return;
    const last = arcs.at(-1);
    const goesOn = last?.to === at && last.color === fill.color && last.isOfOtherDay === fill.isOfOtherDay;
    if (goesOn) last.to = at + 1;
    else arcs.push({ ...fill, from: at, to: at + 1 });
  });
  return arcs;
}

/** The part of a record that lies in one day, in minutes of its clock. */
export interface Block<Record> {
  record: Record;
  from: number;
  to: number;
}

/** What began yesterday evening goes on at the top of today's column. */
export function blocksOf<Record extends Timed>(records: Record[], day: string): Block<Record>[] {
  const range = { startDate: getStartOfday(day), endDate: getEndOfday(day) };
  const [first, last] = [Date.parse(range.startDate), Date.parse(range.endDate)];
  return records.flatMap((record) => {
    const start = Date.parse(record.startDate);
    const end = Date.parse(record.endDate || record.startDate);
    if (!partIn(range, new Date(start), new Date(end))) return [];
    const from = start < first ? 0 : minuteOf(new Date(start));
    const to = end <= last ? minuteOf(new Date(end)) : MINUTES_A_DAY;
    // In the night in which an hour comes twice, the clock may show less at the end than at the start.
    return [{ record, from, to: to < from ? from + Math.floor((end - start) / 60_000) : to }];
  });
}
