import assert from 'node:assert/strict';
import { test } from 'node:test';
import { MEDICINE_FREQUENCY, REPEAT_FREQUENCY, VISIT_TYPE } from '@contract/codes';
import { MINUTE_MS } from '../foundation/time';
import { LIMITS, Limits } from '../http/limits';
import { startTest } from '../testing';
import { eachDue, everyMinute, trustIn } from './jobs';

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
  await eachDue(t.db, async () => ({ id: 'always another', userId: 1 }), handle, ending.signal);
  assert.equal(handled, 3);
  await t.close();
});

test('whoever has planned a great many for one minute holds up nobody', async () => {
  const t = await startTest();
  const busy = await t.signUp('Busy');
  const { id: patientId } = await t.addBaby(busy);
  const add = async (path: string, body: object) => {
    const reply = await t.call(`POST ${path}`, { as: busy, body });
    assert.equal(reply.status, 201, reply.text);
    return reply.body;
  };
  const startDate = '2026-03-10T13:00:00.000Z';
  const endDate = '2026-03-10T20:00:00.000Z';
  const repeats = { isRepeatOn: true, interval: 1, dtstart: startDate, until: endDate };
  const dose = { timeOfDay: 'at_specific_time', time: '13:00', amount: 1, unit: 'ml' };
  const medicine = await add('/medicine', { name: 'Drops', isSystemDefined: false });
  const routine = { activityType: 'diaper', title: 'Diaper', time: '13:00', startDate, endDate };
  const reminder = { isRepeatOn: true, interval: 1, freq: REPEAT_FREQUENCY.HOURLY };
  const event = { isEvent: true, visitType: VISIT_TYPE.OTHER, startDate: '2026-03-10T14:00:00.000Z' };
  const plan = { medicineId: medicine.id, frequency: MEDICINE_FREQUENCY.AT_REGULAR_INTERVALS, timeOfDay: [dose] };
  for (let count = 0; count < 60; count++) {
    await add(`/patient-tracking/routine/${patientId}`, routine);
    await add(`/patient-tracking/activity/config/${patientId}`, {
      activityType: `own-${count}`,
      isReminderOn: true,
      reminder,
    });
    await add('/patient-tracking/appointment', {
      ...event,
      patientId,
      reasonForVisit: `Visit ${count}`,
      repeatConfig: { isRepeatOn: false },
    });
    await add(`/patient-tracking/btmedicine/${patientId}`, {
      ...plan,
      repeatConfig: { ...repeats, freq: REPEAT_FREQUENCY.DAILY },
    });
  }
  t.pass(60);
  const told = async () => {
    await t.everyMinute();
    const rows = await t.db.rows<{ count: number }>`
      select count(*)::int as count from notifications group by title like '%Drops%', payload - 'appointmentId' - 'activityId'
        - 'activityType'`;
    return rows.map(({ count }) => count);
  };
  assert.deepEqual(await told(), [50, 50, 50, 50]);
  assert.deepEqual(await told(), [60, 60, 60, 60]);
  await t.close();
});

test('a clock that was ahead for a moment keeps nobody waiting until then', async (context) => {
  const t = await startTest();
  const { limits, files } = t.services;
  const sweep = context.mock.method(files, 'sweep');
  await t.signUp('Ana');
  const use = async () => {
    await everyMinute(t.services);
    await limits.take(LIMITS.support, 'ana', LIMITS.support.max);
    await t.call('POST /user/sendEmailOtp', { body: { email: 'ana@example.org' } });
  };
  const months = 60 * 24 * 60;
  t.pass(months);
  await use();
  t.pass(-months);
  const mails = t.services.mails.sent.length;
  await use();
  assert.equal(sweep.mock.callCount(), 2);
  assert.equal(t.services.mails.sent.length, mails + 1);
  await t.close();
});

test('a clock that leaps ahead is believed once it has stayed there', () => {
  let [clock, passed] = [0, 0];
  const isTrusted = trustIn(
    () => new Date(clock),
    () => passed,
  );
  const after = (minutes: number, leap = 0) => {
    passed += minutes * MINUTE_MS;
    clock += (minutes + leap) * MINUTE_MS;
    return isTrusted();
  };
  const months = 60 * 24 * 60;
  assert.deepEqual([after(1), after(1, months), after(1, -months), after(1)], [true, false, true, true]);
  assert.deepEqual([after(1, months), after(4), after(1), after(1)], [false, false, true, true]);
});
