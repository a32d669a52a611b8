import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import dayjs from 'dayjs';
import { useEffect, useMemo, useReducer, useState } from 'react';
import { useSelector } from 'react-redux';
import { boundsOf, type Period, stepped } from '@/components/dates/period';
import { useToday } from '@/components/dates/useToday';
import { useInFront } from '@/components/navigation';
import { getActivityDetailsData, getSummaryDataAnalytics } from '@/features/activities/calls';
import { rowsOf } from '@/features/activityDetails/figures';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { toMinute } from '@/foundation/dates';
import { useQuery } from '@/foundation/store/useQuery';
import { watchAppState } from '@/platform/appState';
import { selectionOf } from './selection';
import { comparisonsOf } from './subjects';

/** The period before. One that still runs is compared with as much of it: half a week is no match for a whole one. */
export function boundsBefore(period: Period, now: Date) {
  const { startDate, endDate } = boundsOf(period);
  const before = boundsOf(stepped(period, -1));
  const runs = startDate <= now.toISOString() && now.toISOString() <= endDate;
  if (!runs) return { ...before, runs };
  return { ...before, endDate: dayjs(toMinute(now)).subtract(1, period.mode).toISOString(), runs };
}

/** Changes whenever somebody looks at the screen again: as the sums are renewed then, so is what they are compared with. */
function useGlances() {
  const [glances, look] = useReducer((count: number) => count + 1, 0);
  useInFront(look);
  useEffect(() => watchAppState((isActive) => isActive && look()), []);
  return glances;
}

export type Analytics = ReturnType<typeof useAnalytics>;

/** What was logged in a period, and what it comes to beside the one before. */
export function useAnalytics(baby: Baby, period: Period | undefined, chosen: string[]) {
  const units = useSelector(defaultUnitsSelector);
  const glances = useGlances();
  const today = useToday();
  const { runs, ...before } = useMemo(
    () => (period ? boundsBefore(period, new Date()) : { runs: false }),
    [period?.mode, period?.day, today, glances],
  );
  const selection = selectionOf(chosen);
  const sumsOf = (range: object) =>
    period && baby.id ? { patientId: baby.id, data: { ...selection, ...range } } : undefined;
  const range = period && boundsOf(period);

  const sums = useQuery(getSummaryDataAnalytics, sumsOf({ ...range }));
  const sumsBefore = useQuery(getSummaryDataAnalytics, sumsOf(before));
  const graphData = { ...selection, ...range, activityType: '', aggregateOn: '' as const };
  const outline = period?.mode !== 'week'; // only records of a week can be pressed
  const chart = useQuery(
    getActivityDetailsData,
    period && baby.id ? { patientId: baby.id, data: { ...selection, graphData, outline } } : undefined,
  );
  const reader = { units, baby };
  const comparisons =
    sums.data && (sumsBefore.data || sumsBefore.hasFailed)
      ? comparisonsOf(rowsOf(sums.data.results), sumsBefore.data && rowsOf(sumsBefore.data.results), reader)
      : undefined;
  const [rows, setRows] = useState<number>();
  useEffect(() => {
    if (comparisons) setRows(comparisons.length);
  }, [comparisons?.length]);
  // Outlines have all that is drawn.
  const records = chart.data?.graphData?.results as Activity[] | undefined;
  return {
    /** Nothing until they are there. */
    comparisons,
    /** Growth and milestones are there, but not compared. Unknown until both have come. */
    isEmpty: comparisons && records && !comparisons.length && !records.length,
    /** Some activities alone were asked for. */
    isChosen: chosen.length > 0,
    /** How many there were last: while another period comes, the page is as long as it was. */
    rows,
    /** The period still runs, and so is compared with a part of the one before. */
    runs,
    records,
    hasFailed: (sums.hasFailed && !sums.data) || (chart.hasFailed && !chart.data),
    reload() {
      sums.reload();
      sumsBefore.reload();
      chart.reload();
    },
  };
}
