import { activityKind } from './register';
import { activityName } from './visual';
import type { Describe } from './words';

/** A record in words: what was logged, and the lines below it. Of what only a newer app knows, the name. */
export const describe: Describe = (record, reader) =>
  activityKind(record.activityType)?.describe?.(record, reader) ?? {
    title: activityName(record.activityType),
    lines: [],
  };
