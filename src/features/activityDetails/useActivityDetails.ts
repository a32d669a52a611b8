import { typeOf } from '@contract/codes';
import type { Activity, ActivityDetails, ActivitySearch, ActivitySummaryQuery, Baby } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getActivityDetailsData, getBabyTrackingActivitiesTimeline } from '@/features/activities/slice';
import { usePagedList } from '@/features/activities/usePagedList';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { endOfDay, startOfDay } from '@/foundation/dates';
import { useCall } from '@/foundation/store/useCall';
import { type Period, rangeOf, today } from './period';

interface Question {
  /** As the baby's tracked types call it: "sleep", "diaper-change". */
  activity: string;
  /** The kind of feed or growth, or which of the other activities. */
  subType?: string;
  /** The current baby unless the screen was opened for another. */
  baby?: Baby;
  /** For charts that show means in place of records: `{ aggregateOn: 'day' }`. */
  chart?: (period: Period) => Partial<ActivitySearch>;
  /** Growth and teeth are looked at from birth on, not by day or week. */
  isOfAllTime?: boolean;
}

export type Review = ReturnType<typeof useActivityDetails>;

const PAGE = 20;
const NEWEST_FIRST = { sortBy: 'startDate', sortOrder: 1 } as const;

/**
 * All that a review screen shows of an activity: the records of a day or a week as a chart, as figures and as a list, and
 * the newest record of all. It loads when the screen comes to the front and when baby, activity or period change.
 */
export function useActivityDetails({ activity, subType, baby: given, chart, isOfAllTime }: Question) {
  const current: Baby = useSelector(babyDetailSelector);
  const baby = given?.id ? given : current;
  const [period, setPeriod] = useState(today);
  const [answer, setAnswer] = useState<{ subject: string; question: string; details: ActivityDetails }>();
  const [loadAll] = useCall(getActivityDetailsData, { quiet: true });
  const [loadPage] = useCall(getBabyTrackingActivitiesTimeline, { quiet: true });

  const patientId = baby.id;
  const about = { activityType: typeOf(activity), subActivityType: subType };
  const [first, last] = rangeOf(period);
  const shown: ActivitySummaryQuery & ActivitySearch = {
    ...about,
    ...(!isOfAllTime && { startDate: startOfDay(first), endDate: endOfDay(last) }),
    aggregateOn: period.mode,
  };
  const timeline = { ...shown, ...NEWEST_FIRST };
  const subject = JSON.stringify([patientId, about]);
  const question = patientId ? JSON.stringify([patientId, timeline]) : '';

  const list = usePagedList<Activity>(question, PAGE, async (page, last) => {
    if (last) {
      const after = { id: last.id, startDate: last.startDate };
      return loadPage({ patientId, data: { ...timeline, ...page, after } });
    }
    const outcome = await loadAll({
      patientId,
      data: {
        ...about,
        graphData: { ...timeline, aggregateOn: '', ...chart?.(period) },
        activitySummary: shown,
        activityLastRecord: { ...about, ...NEWEST_FIRST, page: 1, size: 1 },
        timeline: { ...timeline, ...page },
      },
    });
    if (!outcome.ok) return outcome;
    setAnswer({ subject, question, details: outcome.data });
    return { ok: true, data: outcome.data.timelineData! };
  });

  const details = answer?.question === question ? answer.details : undefined;
  const newest = answer?.subject === subject ? answer.details.lastActivityData?.results : undefined;
  return {
    activity,
    type: about.activityType,
    subType,
    baby,
    period,
    setPeriod,
    /** Of the period; nothing until they are there. */
    details,
    /** The chart's records. */
    records: (details?.graphData?.results ?? []) as Activity[],
    newest: newest?.[0],
    /** There is no record at all, in no period. */
    isEmpty: newest?.length === 0,
    /** Nothing is known of the period, and the list says so. */
    hasFailed: list.failed && !details,
    list,
  };
}
