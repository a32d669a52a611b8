/** Node reads files on the same four threads that hash passwords and scale pictures: half of them stay free for reading. */
const MOST = 2;

let running = 0;
const waiting: (() => void)[] = [];

/** Runs work that keeps a thread busy for long, a little at a time and in the order it came. */
export async function heavyWork<Result>(work: () => Promise<Result>): Promise<Result> {
  if (running < MOST) running++;
  else await new Promise<void>((start) => waiting.push(start));
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else running--;
  }
}
