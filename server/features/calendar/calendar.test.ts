import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { CalendarItem } from '@contract/calendar';
import type { Page } from '@contract/types';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
let ana: Tokens & { user: User };
let mia: Baby;
before(async () => {
  t = await startTest(); // 12:00 on 10 March 2026
  ana = await t.signUp('Ana');
  mia = await t.addBaby(ana, { dob: '2026-01-27T10:00:00.000Z' });
});
after(() => t.close());

const post = async (path: string, body: object) => {
  const reply = await t.call(`POST ${path}`, { as: ana, body });
  assert.equal(reply.status, 201, reply.text);
  return reply.body;
};
const on = (day: number, time: string) => `2026-03-${String(day).padStart(2, '0')}T${time}:00.000Z`;

async function search(body: object, language = 'en'): Promise<Page<CalendarItem>> {
  const headers = { 'accept-language': language };
  const asked = { patientId: mia.id, ...body };
  return (await t.call('POST /patient-tracking/calendar/search', { as: ana, body: asked, headers })).body;
}
const read = ({ results }: Page<CalendarItem>) => results.map(({ date, title }) => `${date.slice(8, 16)} ${title}`);

async function planMedicine() {
  const medicine = await post('/medicine', { isSystemDefined: false, name: 'Iron', medicineTypeString: 'Drops' });
  const times = ['08:00', '14:00', '20:00'].map((time) => ({ timeOfDay: 'at_specific_time', time, amount: 5 }));
  await post(`/patient-tracking/btmedicine/${mia.id}`, {
    timeOfDay: times,
    medicineId: medicine.id,
    frequency: 'at_regular_intervals',
    repeatConfig: { isRepeatOn: true, freq: 3, interval: 1, dtstart: on(1, '05:00'), until: on(21, '05:00') },
  });
}

const visit = (day: number, time: string, more: object) =>
  post('/patient-tracking/appointment', {
    patientId: mia.id,
    reasonForVisit: 'checkup',
    visitType: 'checkup',
    startDate: on(day, time),
    repeatConfig: { isRepeatOn: false },
    ...more,
  });

test('three busy weeks are found whole, page by page, and today in the order of the clock', async () => {
  await planMedicine();
  await post(`/patient-tracking/activity/vaccination/${mia.id}/resetVaccinations`, { region: 'india' });
  const doctor = await post('/doctor', {
    ...{ firstName: 'Asha', lastName: 'Rao', areaOfExpertise: 'pediatrician', isSystemDefined: false },
  });
  await visit(10, '09:30', { doctorId: doctor.id });
  const weekly = { isRepeatOn: true, freq: 2, interval: 1, dtstart: on(3, '05:00'), until: on(31, '05:00') };
  await visit(3, '16:00', {
    ...{ isEvent: true, eventType: 'personal', reasonForVisit: 'swimming', visitType: 'other' },
    notes: 'Bring a towel',
    repeatConfig: { ...weekly, byweekday: 'TU' },
  });

  const window = { startDate: on(1, '00:00'), endDate: on(21, '23:59') };
  const first = await search({ ...window, page: 1, size: 10 });
  const { totalCount } = first.pagination;
  assert.equal(first.results.length, 10);
  const pages = [first];
  while (pages.length * 10 < totalCount) pages.push(await search({ ...window, page: pages.length + 1, size: 10 }));
  const all = pages.flatMap(({ results }) => results);
  assert.equal(new Set(all.map(({ id }) => id)).size, totalCount);
  assert.equal(all.filter(({ type }) => type === 'medicine').length, 3 * 21);
  assert.deepEqual(await search({ ...window, page: 100, size: 10 }), {
    results: [],
    pagination: { currentPage: 100, size: 10, totalCount },
  });

  const today = await search({ date: '2026-03-10', size: 100 });
  assert.deepEqual(
    read(today).filter((line) => !/T10:30/.test(line)), // the vaccines of six weeks are due that day
    ['10T08:00 Iron', '10T09:30 check-up with Asha Rao', '10T14:00 Iron', '10T16:00 swimming', '10T20:00 Iron'],
  );
  const vaccines = today.results.filter(({ type }) => type === 'vaccination');
  assert.ok(vaccines.length > 0);
  const inHindi = await search({ date: '2026-03-10', size: 100 }, 'hi');
  assert.notEqual(inHindi.results.find(({ id }) => id === vaccines[0]!.id)!.subTitle, vaccines[0]!.subTitle);

  // "Hide completed" reads the first member that says how something stands: there may be only one.
  const stands = (value: unknown) =>
    !!value && typeof value === 'object' && ['status', 'isComplete', 'isCheckedIn'].some((field) => field in value);
  for (const item of all) assert.equal(Object.values(item).filter(stands).length, 1, JSON.stringify(item));
});

test('a dose tells how it stands, and one that is given as needed is no reminder', async () => {
  const [dose] = (await search({ date: '2026-03-12' })).results;
  assert.ok(dose?.type === 'medicine' && dose.medicine.status === 'pending');
  const { activityId, btMedicineId, timeOfDay } = dose.medicine;
  const given = {
    activityType: 'medicine',
    startDate: on(12, '08:20'),
    medicine: { btMedicineId, timeOfDay, taken: true },
  };
  await t.call(`PUT /patient-tracking/activity/${mia.id}/${activityId}`, { as: ana, body: given });
  const [logged] = (await search({ date: '2026-03-12' })).results;
  assert.ok(logged?.type === 'medicine' && logged.medicine.status === 'completed');

  const medicine = await post('/medicine', { isSystemDefined: false, name: 'Saline', medicineTypeString: 'Spray' });
  const needed = await post(`/patient-tracking/btmedicine/${mia.id}`, {
    timeOfDay: [{ timeOfDay: 'at_specific_time', time: '09:00', amount: 1 }],
    ...{ medicineId: medicine.id, frequency: 'as_needed', repeatConfig: { isRepeatOn: false } },
  });
  await post(`/patient-tracking/activity/${mia.id}`, {
    ...given,
    medicine: { btMedicineId: needed.id, timeOfDay: needed.timeOfDay[0], taken: true },
  });
  assert.equal((await search({ date: '2026-03-12' })).pagination.totalCount, 3);
});

test('only those who care for the baby see what is planned', async () => {
  const stranger = await t.signUp('Sam');
  const body = { patientId: mia.id, date: '2026-03-10' };
  const ask = (as: Tokens) => t.call('POST /patient-tracking/calendar/search', { as, body });
  assert.equal((await ask(stranger)).status, 403);
  await t.share(mia, stranger, 'caregiver');
  assert.equal((await ask(stranger)).status, 201);
  const endless = await t.call('POST /patient-tracking/calendar/search', { as: ana, body: { patientId: mia.id } });
  assert.equal(endless.status, 400);
});
