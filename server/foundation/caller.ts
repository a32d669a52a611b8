import { AsyncLocalStorage } from 'node:async_hooks';
import type { UserId } from '@contract/types';

interface Caller {
  id?: UserId;
  /** Where their phone is. */
  zone?: string;
}
const calling = new AsyncLocalStorage<Caller>();

/** Does the work on behalf of a user. */
export const actFor = <Result>(caller: Caller, work: () => Result) => calling.run(caller, work);

/** Whoever made the running call, however deep below it; nobody in work that the server does by itself. */
export const callerId = () => calling.getStore()?.id;

/** By whose clock they are told of a day or a time. */
export const callerZone = () => calling.getStore()?.zone ?? 'UTC';
