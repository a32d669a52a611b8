import type { Iso } from '@contract/types';
import { useEffect, useState } from 'react';
import { timers } from '@/features/timers/kinds';
import { useActivityTimer } from '@/features/timers/useActivityTimer';
import type { LogKind } from './log';
import type { LogProps } from './logRoute';

/** The timer of a log, and whether it is in sight or its form is. Changing an old record touches no timer. */
export function useTiming<Values extends object>(
  { timer: timed }: LogKind<Values>,
  { baby, params }: LogProps,
  fill: (values: Partial<Values>) => void,
  /** The form was cut off and goes on: it has its times already. */
  isRestored: boolean,
) {
  const { updateData, sleepTime, widgetDeepLinkData: link, selectedDate, routineId } = params;
  const isNew = !!timed && !updateData;
  const timer = useActivityTimer(timed?.kind ?? 'other', isNew ? baby.id : undefined, { routineId });
  const [restored] = useState(isRestored && link?.action !== 'start' && params);
  const [isTiming, setTiming] = useState(isNew && !sleepTime && !restored);
  const [mayResume, setMayResume] = useState(false);

  function take(end: Iso) {
    if (!timed) return;
    timer.handOver();
    fill(timed.take(timer, end));
    setTiming(false);
    setMayResume(true);
  }
  function resume() {
    timer.start();
    setTiming(true);
  }
  useEffect(() => {
    if (!isNew || params === restored) return;
    if (sleepTime) take(new Date().toISOString());
    else if (link?.action === 'start' && !timers[timer.kind].hasSides) resume();
  }, [sleepTime, link]);

  const endOfTimer = () => (!timer.isRunning && timer.record?.endDate) || new Date().toISOString();
  return {
    timer,
    isTiming,
    /** Stopped and not saved: were it left so, the next start would count all the time in between. */
    isPaused: !!timers[timer.kind].pauseCounts && !timer.isRunning && timer.seconds() > 0,
    /** From the timer to the form, which gets the time counted so far. */
    enterByHand: () => take(selectedDate ?? endOfTimer()),
    /** The way back, until something is changed by hand. */
    resume: mayResume ? resume : undefined,
    forgetResume: () => setMayResume(false),
  };
}
