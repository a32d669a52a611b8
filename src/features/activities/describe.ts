import type { Activity } from '@contract/activities';
import { formatDate, shownDate, timePattern } from '@/foundation/dates';
import { activityKind } from './register';
import { activityName } from './visual';
import type { Describe, Reader } from './words';

/** A record in words: what was logged, and the lines below it. Of what only a newer app knows, the name. */
export const describe: Describe = (record, reader) =>
  activityKind(record.activityType)?.describe?.(record, reader) ?? {
    title: activityName(record.activityType),
    lines: [],
  };

/** The time of day when it was; of what lasts its end follows. */
export function timesOf({ activityType, startDate, endDate }: Activity, { units, baby }: Reader) {
  const dates = activityKind(activityType)?.lasts ? [startDate, endDate] : [shownDate(startDate, baby)];
  return dates.map((date) => formatDate(date, timePattern(units)));
}
