import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { alertBox } from '@/foundation/helpers';
import { alerts } from '@/platform/alert';
import { closeSettledCalls, keepCall } from './doseCalls';

const DUE = '2026-03-10T12:00:00.000Z';
const dose = (status: string, startDate = DUE): FakeAnswer => [200, { status, startDate }];

test.each<[string, FakeAnswer, boolean]>([
  ['that still waits', dose('pending'), true],
  ['that somebody has given', dose('completed'), false],
  ['that somebody has skipped', dose('not_complete'), false],
  ['that was moved to the evening', dose('pending', '2026-03-10T20:00:00.000Z'), false],
  ['whose plan has ended', [404], false],
  ['that nobody knows of without a connection', 'offline', true],
])('the call to a dose %s', async (_, answer, stays) => {
  fakeServer(() => answer);
  const call = alertBox('Mia: time for Iron');
  keepCall('d1', call, DUE);
  await closeSettledCalls();
  expect(alerts.isOpen(call)).toBe(stays);
  alerts.closeAll();
});

test('a dose that was moved has one call, the newest', () => {
  const [first, second] = [alertBox('At noon'), alertBox('At one')];
  keepCall('d2', first, DUE);
  keepCall('d2', second, DUE);
  expect([alerts.isOpen(first), alerts.isOpen(second)]).toEqual([false, true]);
  alerts.closeAll();
});

test('a call that came while the one before was looked up is closed in its turn', async () => {
  fakeServer(() => dose('completed'));
  keepCall('d3', alertBox('At noon'), DUE);
  const isLookedUp = closeSettledCalls();
  const newest = alertBox('At one');
  keepCall('d3', newest, DUE);
  await isLookedUp;
  await closeSettledCalls();
  expect(alerts.isOpen(newest)).toBe(false);
  alerts.closeAll();
});
