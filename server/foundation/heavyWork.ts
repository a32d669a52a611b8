import { setImmediate } from 'node:timers/promises';

/** In the midst of long work: all calls share one thread. */
export const letOthersGoFirst = () => setImmediate();

/** Runs work a little at a time and in the order it came. */
function inTurns(most: number) {
  let running = 0;
  const waiting: (() => void)[] = [];
  return async <Result>(work: () => Promise<Result>): Promise<Result> => {
    if (running < most) running++;
    else await new Promise<void>((start) => waiting.push(start));
    try {
      return await work();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else running--;
    }
  };
}

// Node reads files on the same four threads: one always stays free for reading. Whoever signs in doesn't wait for the
// pictures of others, which take longer and much memory, nor they for films.
export const passwordWork = inTurns(2);
export const pictureWork = inTurns(1);
export const filmWork = inTurns(2);

/** For each account a few at a time: whoever sends much at once lets nobody wait but themselves. */
export function inTurnsOfEach(most = 1) {
  const own = new Map<number, { turns: ReturnType<typeof inTurns>; open: number }>();
  return async <Result>(who: number, work: () => Promise<Result>): Promise<Result> => {
    const mine = own.get(who) ?? { turns: inTurns(most), open: 0 };
    own.set(who, mine);
    mine.open++;
    try {
      return await mine.turns(work);
    } finally {
      mine.open--;
      if (!mine.open) own.delete(who);
    }
  };
}
export const pdfWork = inTurnsOfEach();
