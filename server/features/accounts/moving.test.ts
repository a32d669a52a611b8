import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import { REPEAT_FREQUENCY } from '@contract/codes';
import { startTest, type TestServer } from '../../testing';

type Person = Tokens & { user: User };

let t: TestServer;
before(async () => {
  t = await startTest({ now: () => new Date('2026-03-10T02:30:00.000Z') }); // 8:00 in India
});
after(() => t.close());

const ACCESS = '/patient-tracking/patient/patient-access';
const moveTo = (zone: string, as: Person) => t.call(`PUT /user/${as.user.id}/timezone?timezone=${zone}`, { as });

async function planSyrup(mia: Baby, as: Person) {
  const { body: syrup } = await t.call('POST /medicine', {
    as,
    body: { name: 'Vitamin D', medicineTypeString: 'Syrup', isSystemDefined: false },
  });
  const [dtstart, until] = ['2026-03-12T05:00:00.000Z', '2026-03-12T05:00:00.000Z'];
  const body = {
    medicineId: syrup.id,
    frequency: 'at_regular_intervals',
    timeOfDay: [{ timeOfDay: 'after_breakfast', time: '08:00', amount: 1, unit: 'ml' }],
    repeatConfig: { isRepeatOn: true, freq: 3, interval: 1, dtstart, until },
  };
  const { body: plan, status } = await t.call(`POST /patient-tracking/btmedicine/${mia.id}`, { as, body });
  assert.equal(status, 201);
  return plan;
}

async function planBath(mia: Baby, as: Person) {
  const body = {
    ...{ activityType: 'other', otherActivityType: 'bath-time', title: 'Bath', time: '08:00' },
    ...{ startDate: '2026-03-12T06:00:00.000Z', endDate: '2026-03-12T06:00:00.000Z' },
  };
  assert.equal((await t.call(`POST /patient-tracking/routine/${mia.id}`, { as, body })).status, 201);
}

/** Every day at this time. */
async function askForSleep(mia: Baby, as: Person) {
  const reminder = { isRepeatOn: true, interval: 1, freq: REPEAT_FREQUENCY.DAILY };
  const body = { active: true, activityType: 'sleep', isReminderOn: true, reminder };
  assert.equal((await t.call(`POST /patient-tracking/activity/config/${mia.id}`, { as, body })).status, 201);
}

/** When the dose is due, and when the family is called to bath and sleep: "02:30" by a clock in London. */
async function dueTimes({ id }: Baby) {
  const dose = await t.db.row<{
    at: Date;
  }>`select start_at as at from activities where baby_id = ${id} and type = 'medicine'`;
  const bath = await t.db.row<{ at: Date }>`select remind_at as at from routines where baby_id = ${id}`;
  const sleep = await t.db.row<{ at: Date }>`select next_at as at from activity_reminders where baby_id = ${id}`;
  return [dose, bath, sleep].map((due) => due!.at.toISOString().slice(11, 16));
}

const HERE = '02:30'; // 8:00 in India
const THERE = '12:00'; // 8:00 in New York
const endAccess = async (mia: Baby, parent: Person, person: Person) => {
  const { body: people } = await t.call(`GET ${ACCESS}/${mia.id}`, { as: parent });
  const { id } = people.find(({ user }: { user: User }) => user.id === person.user.id);
  await t.call(`PUT ${ACCESS}/${id}/updateActive?active=false`, { as: parent });
};

test('what was planned for a baby moves with its maker as long as they care for it, and always with the main parent', async () => {
  const [parent, maker, other] = [await t.signUp('Ana'), await t.signUp('Lila'), await t.signUp('Ben')] as [
    Person,
    Person,
    Person,
  ];
  for (const [made, moves, caresStill, due] of [
    [parent, parent, true, THERE],
    [parent, maker, true, HERE],
    [maker, maker, true, THERE],
    [maker, parent, true, THERE],
    [maker, other, true, HERE],
    [maker, maker, false, HERE],
    [maker, parent, false, THERE],
  ] as const) {
    for (const person of [parent, maker, other]) await moveTo('Asia/Kolkata', person);
    const mia = await t.addBaby(parent);
    await t.share(mia, maker, 'caregiver');
    await t.share(mia, other, 'guardian');
    await planSyrup(mia, made);
    await planBath(mia, made);
    await askForSleep(mia, made);
    assert.deepEqual(await dueTimes(mia), [HERE, HERE, HERE]);
    if (!caresStill) await endAccess(mia, parent, made);
    await moveTo('America/New_York', moves);
    const label = `${made.user.firstName} planned, ${moves.user.firstName} moves, ${caresStill ? 'cares' : 'has left'}`;
    assert.deepEqual(await dueTimes(mia), [due, due, due], label);
  }
});

test('whoever corrects a medicine from afar leaves its hours where the baby is', async () => {
  const [parent, maker] = [await t.signUp('Zara'), await t.signUp('Rita')] as [Person, Person];
  for (const person of [parent, maker]) await moveTo('Asia/Kolkata', person);
  const mia = await t.addBaby(parent);
  await t.share(mia, maker, 'caregiver');
  const plan = await planSyrup(mia, maker);
  await planBath(mia, maker);
  await askForSleep(mia, maker);
  await moveTo('America/New_York', parent);
  const body = { ...plan, images: [], notes: 'With milk' };
  assert.equal((await t.call(`PUT /patient-tracking/btmedicine/${plan.id}`, { as: maker, body })).status, 200);
  assert.deepEqual(await dueTimes(mia), [THERE, THERE, THERE]);
});
