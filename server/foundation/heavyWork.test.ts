import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setImmediate } from 'node:timers/promises';
import { inTurnsOfEach, passwordWork, pictureWork } from './heavyWork';

test('heavy work runs two at a time, in its order, and a failure makes room like a success', async () => {
  const begun: number[] = [];
  const ends: ((fails: boolean) => void)[] = [];
  const work = (index: number) => () =>
    new Promise<number>((resolve, reject) => {
      begun.push(index);
      ends.push((fails) => (fails ? reject(new Error('broken')) : resolve(index)));
    });
  const all = Promise.allSettled([0, 1, 2, 3, 4].map((index) => passwordWork(work(index))));
  const seen = [];
  for (const [place, fails] of [true, false, true, false, false].entries()) {
    await setImmediate();
    seen.push([...begun]);
    ends[place]!(fails);
  }
  assert.deepEqual(seen, [
    [0, 1],
    [0, 1, 2],
    [0, 1, 2, 3],
    [0, 1, 2, 3, 4],
    [0, 1, 2, 3, 4],
  ]);
  assert.deepEqual(
    (await all).map(({ status }) => status),
    ['rejected', 'fulfilled', 'rejected', 'fulfilled', 'fulfilled'],
  );
});

test('whoever sends much at once lets others wait for one piece of it, a failed one too', async () => {
  const inTurn = inTurnsOfEach();
  const done: string[] = [];
  const draw = (who: number, name: string) =>
    inTurn(who, () =>
      pictureWork(async () => {
        await setImmediate();
        done.push(name);
        if (name === 'first') throw new Error('broken');
      }),
    );
  await Promise.allSettled([draw(1, 'first'), draw(1, 'second'), draw(1, 'third'), draw(2, 'of somebody else')]);
  assert.deepEqual(done, ['first', 'of somebody else', 'second', 'third']);
});

test('each may have a few pieces of work under way, and one that fails makes room', async () => {
  const inTurn = inTurnsOfEach(2);
  let [running, most] = [0, 0];
  const work = async () => {
    running++;
    most = Math.max(most, running);
    await setImmediate();
    running--;
    throw new Error('broken');
  };
  await Promise.allSettled(Array.from({ length: 7 }, () => inTurn(1, work)));
  assert.deepEqual([running, most], [0, 2]);
});
