import type { Activity } from '@contract/activities';
import { formatDate, shownDate, timePattern } from '@/foundation/dates';
import { activityKind } from './register';
import { activityName } from './visual';
import type { Describe, Piece, Reader } from './words';

/** A record in words: what was logged, and the lines below it. Of what only a newer app knows, the name. */
export const describe: Describe = (record, reader) =>
  activityKind(record.activityType)?.describe?.(record, reader) ?? {
    title: activityName(record.activityType),
    beside: '',
    lines: [],
  };

/** The time of day when it was; of what lasts its end follows. */
export function timesOf({ activityType, startDate, endDate }: Activity, { units, baby }: Reader) {
  const dates = activityKind(activityType)?.lasts ? [startDate, endDate] : [shownDate(startDate, baby)];
  return dates.map((date) => formatDate(date, timePattern(units)));
}

const isMark = (piece?: Piece) => typeof piece === 'object' && 'mark' in piece;

/** A letter belongs to what stands after it: "L 10 m, R 5 m". */
const spoken = (line: Piece[]) =>
  line
    .map((piece, at) => {
      const text = typeof piece === 'string' ? piece : 'chip' in piece ? piece.chip : piece.mark;
      return at && !isMark(line[at - 1]) ? `, ${text}` : ` ${text}`;
    })
    .join('')
    .trim();

/** The record in one sentence, where its activity is named already. */
export function inShort(record: Activity, reader: Reader) {
  const { title, beside = title, lines } = describe(record, reader);
  const span = activityKind(record.activityType)?.lasts && timesOf(record, reader).join(' – ');
  return [beside, span, ...lines.map(spoken)].filter(Boolean).join(' · ');
}
