import { AsyncLocalStorage } from 'node:async_hooks';
import { performance } from 'node:perf_hooks';
import { setImmediate } from 'node:timers/promises';
import type { UserId } from '@contract/types';

interface Caller {
  id?: UserId;
  /** Where their phone is. */
  zone?: string;
  /** Milliseconds in which this call kept the main thread busy, and everybody waiting. */
  worked?: number;
}
const calling = new AsyncLocalStorage<Caller>();

/** Does the work on behalf of a user. */
export const actFor = <Result>(caller: Caller, work: () => Result) => calling.run(caller, work);

/** Whoever made the running call, however deep below it; nobody in work that the server does by itself. */
export const callerId = () => calling.getStore()?.id;

/** By whose clock they are told of a day or a time. */
export const callerZone = () => calling.getStore()?.zone ?? 'UTC';

let known = 0;
/**
 * All share one thread. What it has worked since this was last called, by whomever, counts for the running call: so each
 * call comes by here whenever it hands over to others, and when it goes on.
 */
export function countWork() {
  const { active } = performance.eventLoopUtilization();
  const caller = calling.getStore();
  if (caller) caller.worked = (caller.worked ?? 0) + active - known;
  known = active;
}

/** In the midst of long work. */
export async function letOthersGoFirst() {
  countWork();
  await setImmediate();
  countWork();
}
