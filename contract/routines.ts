import { z } from 'zod';
import type { Activity } from './activities';
import { ACTIVITY_TYPE, FEED_TYPE, ROUTINE_TITLE_LENGTH, ROUTINE_TYPE, type RoutineType } from './codes';
import { day, draft, iso, optional, text, time } from './common';
import type { Day, Done, Id, Iso, Time, UserId } from './types';

export const routineQuery = z.object({ date: day });
export const stopRoutineQuery = z.object({ endDate: day });

const { FEEDING, OTHER } = ACTIVITY_TYPE;
const feeds: string[] = Object.values(FEED_TYPE);

/** Something that is to be done at the same time of every day, from the first day to the last. */
export const routineBody = z
  .object({
    activityType: z.enum(ROUTINE_TYPE),
    /** The kind of feed, or which of the other activities. */
    otherActivityType: optional(text(100)).transform((kind) => kind ?? ''),
    title: text(ROUTINE_TITLE_LENGTH).min(1),
    time,
    startDate: iso,
    endDate: iso,
    ...draft,
  })
  .refine(({ activityType, otherActivityType: kind }) => {
    if (activityType === FEEDING) return feeds.includes(kind);
    return activityType !== OTHER || !!kind;
  })
  .transform(({ otherActivityType, ...item }) => {
    const hasKinds = item.activityType === FEEDING || item.activityType === OTHER;
    return { ...item, otherActivityType: hasKinds ? otherActivityType : '' };
  });
export type RoutineInput = z.infer<typeof routineBody>;

export type RoutineItem = {
  id: Id;
  activityType: RoutineType;
  otherActivityType: string;
  title: string;
  time: Time;
  /** Its first day, and its last. */
  date: Iso;
  endDate: Iso;
  createdDate: Iso;
  createdById: UserId;
};
/** What is planned on a day, in the order of the clock, and the logs that answer it. */
export type RoutineDay = { routines: RoutineItem[]; activities: Activity[] };
/** With the day, as the phone has it: it may have changed since. */
export type RoutineToday = RoutineDay & { date: Day };

export interface RoutineCalls {
  'GET /patient-tracking/routine/{patientId}': { data: z.infer<typeof routineQuery>; answer: RoutineDay };
  'POST /patient-tracking/routine/{patientId}': { data: RoutineInput; answer: RoutineItem };
  /** Refused with a code once a log answers the item. */
  'DELETE /patient-tracking/routine/{routineId}': { answer: Done };
  /** The given day becomes its last. */
  'PUT /patient-tracking/routine/{routineId}/stop-routine?': {
    data: z.infer<typeof stopRoutineQuery>;
    answer: RoutineItem;
  };
}
