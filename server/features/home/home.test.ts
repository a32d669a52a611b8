import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { HomeDetails } from '@contract/home';
import type { Milestone } from '@contract/milestones';
import { startTest, type TestServer } from '../../testing';

let t: TestServer;
before(async () => {
  t = await startTest();
});
after(() => t.close());

const homeOf = async ({ id }: Baby, as: Tokens): Promise<HomeDetails> =>
  (await t.call(`GET /patient-tracking/app-api/${id}/app-home-details`, { as })).body;

const at = (hour: number) => `2026-03-09T${String(hour).padStart(2, '0')}:00:00.000Z`;
const diaper = (hour: number) => ({
  activityType: 'diaper',
  startDate: at(hour),
  diaper: { type: 'wet', color: '', consistency: '', texture: '' },
});
const play = (slug: string, hour: number) => ({
  activityType: 'other',
  otherActivityType: slug,
  startDate: at(hour),
  other: { duration: 60, amount: 0, amountUnit: '' },
});

test('one call fills the home screen and follows every change at once', async () => {
  const ana = await t.signUp('Ana');
  const baby = await t.addBaby(ana);
  const empty = await homeOf(baby, ana);
  // The list begins with the birth, which nobody has logged.
  assert.equal(empty.totalActivityCount, 0);
  const [birth] = empty.latestData;
  assert.deepEqual([birth!.startDate, (birth!.details as Milestone).bornMilestone], [baby.dob, true]);
  assert.ok(empty.activityTypesData.length > 10);
  assert.deepEqual(
    [empty.latestData, empty.searchResultsData.results, empty.upcomingMilestonesData.results.length],
    [[birth], [birth], 10],
  );
  assert.deepEqual(empty.vaccineSummaryData, { upcoming: [], taken: [] });
  assert.equal(empty.medicinesData.medicinesExists, false);

  const save = async (body: object) =>
    (await t.call(`POST /patient-tracking/activity/${baby.id}`, { as: ana, body })).body.id;
  for (let hour = 0; hour < 12; hour++) await save(diaper(hour));
  await save(play('bath-time', 13));
  const newest = await save(play('story-time', 14));

  const seen = async () => {
    const { totalActivityCount, searchResultsData, latestData } = await homeOf(baby, ana);
    assert.deepEqual((await t.call(`GET /patient-tracking/activity/${baby.id}/latest`, { as: ana })).body, latestData);
    assert.equal(searchResultsData.results[0]!.id, latestData[0]!.id);
    return [
      totalActivityCount,
      searchResultsData.results.length,
      latestData.map(
        ({ activityType, otherActivityType, startDate }) => `${otherActivityType ?? activityType} ${startDate}`,
      ),
    ];
  };
  assert.deepEqual(await seen(), [14, 10, [`story-time ${at(14)}`, `diaper ${at(11)}`, `milestone ${baby.dob}`]]);
  await t.call(`DELETE /patient-tracking/activity/${newest}`, { as: ana });
  assert.deepEqual(await seen(), [13, 10, [`bath-time ${at(13)}`, `diaper ${at(11)}`, `milestone ${baby.dob}`]]);
});
