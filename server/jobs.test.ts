import assert from 'node:assert/strict';
import { test } from 'node:test';
import { eachDue, everyMinute } from './jobs';
import { LIMITS, Limits } from './limits';
import { startTest } from './testing';

test('one instance tidies up each hour, and every one forgets whom it counted', async (context) => {
  const t = await startTest();
  const { services, db } = t;
  const other = { ...services, limits: new Limits(db, services.settings.now) };
  const sweep = context.mock.method(services.files, 'sweep');
  const tidied = [];
  for (const minutes of [0, 1, 58, 1, 1]) {
    t.pass(minutes);
    for (const instance of [services, other]) {
      for (let calls = 0; calls < 60; calls++) await instance.limits.takeOften(LIMITS.everything, 'sender');
      await everyMinute(instance);
    }
    tidied.push(sweep.mock.callCount());
  }
  assert.deepEqual(tidied, [1, 1, 1, 2, 2]);
  assert.deepEqual(await db.rows`select key from limits where key like 'all:%'`, []);
  await t.close();
});

test('an instance that is ending leaves what is due to the others', async () => {
  const t = await startTest();
  const ending = new AbortController();
  let handled = 0;
  const handle = async () => {
    handled += 1;
    if (handled === 3) ending.abort();
  };
  await eachDue(t.db, async () => ({ id: 'always another' }), handle, ending.signal);
  assert.equal(handled, 3);
  await t.close();
});
