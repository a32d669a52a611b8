import { ACTIVITY_TYPE } from '@contract/codes';
import { activityKind } from './register';
import type { Describe } from './words';

/** A record in words: what was logged, and the lines below it. Missing fields leave their line out. */
export const describe: Describe = (record, reader) =>
  (activityKind(record.activityType) ?? activityKind(ACTIVITY_TYPE.OTHER))!.describe!(record, reader);
