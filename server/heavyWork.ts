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
