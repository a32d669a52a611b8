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

/** For each account one after another: whoever sends much at once lets nobody wait but themselves. */
export function inTurnsOfEach() {
  const last = new Map<number, Promise<unknown>>();
  return async <Result>(who: number, work: () => Promise<Result>): Promise<Result> => {
    const before = last.get(who);
    const turn = (async () => {
      await before?.catch(() => {});
      return work();
    })();
    last.set(who, turn);
    try {
      return await turn;
    } finally {
      if (last.get(who) === turn) last.delete(who);
    }
  };
}
