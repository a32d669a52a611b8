import type { Iso } from '@contract/types';
import { useEffect, useState } from 'react';
import { keyOf } from '@/components/dates/calendarDays';
import { timers } from '@/features/activities/timers';
import { useActivityTimer } from '@/features/timers/useActivityTimer';
import type { LogKind } from './log';
import type { LogProps } from './logRoute';

export interface KeptTimes {
  /** When the timer was stopped that they came from. */
  stoppedAt?: Iso | '';
  /** They are still being counted. */
  isTiming?: boolean;
}

/** The timer of a log, and whether it is in sight or its form is. Changing an old record touches no timer. */
export function useTiming<Values extends object>(
  { timer: timed, tracked }: LogKind<Values>,
  { baby, params }: LogProps,
  fill: (values: Partial<Values>) => void,
  /** Of the form that goes on from before. It has its times already, unless the timer was used since. */
  kept: KeptTimes | undefined,
) {
  const { updateData, sleepTime, widgetDeepLinkData: link, selectedDate, routineId } = params;
  const isNew = !!timed && !updateData;
  const timer = useActivityTimer(timed?.kind ?? 'other', isNew ? baby.id : undefined, {
    routineId,
    selectedActivity: tracked,
  });
  const stoppedAt = timer.isWaiting ? timer.record?.endDate : undefined;
  const isUsedSince = timer.isRunning || (!!stoppedAt && stoppedAt !== kept?.stoppedAt);
  const [restored] = useState(!!kept && !kept.isTiming && !isUsedSince && link?.action !== 'start' && params);
  // Nobody times what was planned for a day before.
  const [isOver] = useState(!!selectedDate && keyOf(selectedDate) < keyOf());
  const [isTiming, setTiming] = useState(!sleepTime && !restored && !isOver);
  const [resumes, setResumes] = useState<'start' | 'goOn'>();

  /** Stops the timer and hands its time to the form. */
  function take(): Partial<Values> {
    if (!timed) return {};
    const stoppedAt = (!timer.isRunning && timer.record?.endDate) || new Date().toISOString();
    timer.stop();
    // What was planned for a time is entered for it by hand; what was timed has its own.
    const end = timer.seconds() > 0 ? stoppedAt : (selectedDate ?? stoppedAt);
    const values = timed.take(timer, end);
    fill(values);
    setTiming(false);
    setResumes(timer.isRunning || sleepTime ? 'goOn' : 'start');
    return values;
  }
  function resume() {
    if (resumes === 'goOn') timer.goOn();
    else if (!timers[timer.kind].hasSides) timer.start();
    setTiming(true);
  }
  useEffect(() => {
    if (!isNew || params === restored) return;
    if (sleepTime) take();
    else if (link?.action === 'start' && !timers[timer.kind].hasSides && !timer.isWaiting) resume();
  }, [sleepTime, link]);

  return {
    timer,
    isTiming: isNew && isTiming,
    isRestored: !!restored,
    stoppedAt,
    take,
    /** The way back, until something is changed by hand. */
    resume: isNew && resumes ? resume : undefined,
    forgetResume: () => setResumes(undefined),
  };
}
