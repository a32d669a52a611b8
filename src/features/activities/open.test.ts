import '@/shell/activities';
import '@/shell/texts';
import type { Activity, TrackedActivity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { navigate } from '@/foundation/navigation';
import { LOCAL_STORAGE_DATA_KEY, saveTimerDataLocal } from '@/foundation/storage';
import { alerts } from '@/platform/alert';
import { openActivity } from './open';
import type { Context } from './pages';

jest.mock('@/foundation/navigation', () => ({ navigate: jest.fn() }));

const mia = { id: 'mia', firstName: 'Mia', accessType: 'primary', vaccinationRegion: 'IN' } as Baby;

beforeEach(() => {
  jest.clearAllMocks();
  for (let alert = alerts.current(); alert; alert = alerts.current()) alerts.close(alert);
});

const opened = () => jest.mocked(navigate).mock.calls;
const base = { id: 'r1', startDate: '2026-04-16T08:00:00.000Z', images: [{ original: 'a.jpg' }] };
const bath = { slug: 'bath-time', category: 'other', title: 'Bath time' };

type Mode = Parameters<typeof openActivity>[1];
test.each<[string, Mode, Context, string, object]>([
  ['feeding', 'add', {}, 'Feeding', { activityData: { slug: 'feeding' } }],
  ['feeding', 'add', { subType: 'bottle' }, 'Feeding', { passedSelectedTitle: 'bottle' }],
  ['diaper', 'add', {}, 'DiaperChange', {}],
  ['diaper-change', 'add', { routineId: 'r' }, 'DiaperChange', { routineId: 'r', navigateFrom: 'Baby_Schedule' }],
  ['diaper-change', 'detail', {}, 'DiaperChangeDetails', {}],
  ['teething', 'add', {}, 'TeethingDetails', {}],
  ['teething', 'add', { routineId: 'r' }, 'Teething', { routineId: 'r' }],
  ['milestone', 'detail', {}, 'MilestoneDetails', {}],
  ['bath-time', 'add', { activity: bath }, 'OthersActivity', { activityData: { slug: 'bath-time' } }],
  ['event', 'add', { activity: { ...bath, slug: 'event' } }, 'OthersActivity', { activityData: { slug: 'event' } }],
  ['other', 'add', { subType: 'bath-time' }, 'OthersActivity', { activityData: { slug: 'bath-time' } }],
  ['bath-time', 'detail', { activity: bath }, 'OthersActivityDetails', { title: 'Bath time' }],
  ['feeding', 'edit', { record: base as Activity }, 'Feeding', { updateData: { id: 'r1' } }],
  [
    'teething',
    'edit',
    { record: base as Activity, editParams: { toothId: 7 } },
    'Teething',
    { updateData: { id: 'r1' }, toothId: 7 },
  ],
  [
    'medicine',
    'edit',
    { record: { ...base, medicine: { btMedicine: { frequency: 'as_needed' } } } as Activity },
    'MedicationEditLog',
    { selectedMedication: { id: 'r1' } },
  ],
])('%s (%s)', (slug, mode, context, route, params) => {
  openActivity(slug, mode, { babyDetails: mia, ...context });
  expect(opened()).toEqual([[route, expect.objectContaining({ babyDetails: mia })]]);
  expect(opened()[0]![1]).toMatchObject(params);
});

test('a running timer refuses a second one of its kind, for that baby alone', () => {
  saveTimerDataLocal('mia', { babyId: 'mia', isRunning: true }, LOCAL_STORAGE_DATA_KEY.NURSING_TIMER_DATA);
  const onOpen = jest.fn();
  openActivity('feeding', 'add', { babyDetails: mia, onOpen });
  expect(alerts.current()?.title).toBe('A nursing timer is already running. Stop it first.');
  expect([opened(), onOpen.mock.calls]).toEqual([[], []]);
  openActivity('feeding', 'add', { babyDetails: { ...mia, id: 'leo' }, onOpen });
  openActivity('feeding', 'detail', { babyDetails: mia });
  expect(opened().map(([route]) => route)).toEqual(['Feeding', 'FeedingDetail']);
  expect(onOpen).toHaveBeenCalledTimes(1);
});

test.each<[string, boolean, Partial<TrackedActivity>, string[]]>([
  ['another activity waits while one is timed', true, {}, []],
  ['another activity waits until a stopped one is saved', false, {}, []],
  ['what was stopped goes on', false, bath, ['OthersActivity']],
  ['a drink needs no timer', true, { trackDuration: false }, ['OthersActivity']],
])('%s', (_, isRunning, asked, routes) => {
  const stopped = { totalDuration: 600, endDate: new Date().toISOString() };
  const record = { ...stopped, babyId: 'mia', isRunning, selectedActivity: bath as TrackedActivity };
  saveTimerDataLocal('mia', record, LOCAL_STORAGE_DATA_KEY.OTHER_TIMER_DATA);
  const activity = { slug: 'play-time', category: 'other', ...asked };
  openActivity(activity.slug, 'add', { babyDetails: mia, activity });
  expect(opened().map(([route]) => route)).toEqual(routes);
  if (routes.length) return;
  expect(alerts.current()?.title).toMatch(/^Bath time is still on Mia's timer/);
  alerts.current()?.buttons[0]?.onPress?.();
  expect(opened()).toEqual([['OthersActivity', expect.objectContaining({ activityData: bath })]]);
});

test('a baby without a country chooses it before its first vaccination', () => {
  const onOpen = jest.fn();
  openActivity('vaccination', 'add', { babyDetails: { ...mia, vaccinationRegion: '' }, onOpen });
  expect([opened(), onOpen.mock.calls]).toEqual([[], []]);
  alerts.current()?.buttons[0]?.onPress?.();
  expect(opened()).toEqual([['ActivityUnits', expect.objectContaining({ showsRegionView: true })]]);
  expect(onOpen).toHaveBeenCalled();
});

test('a caregiver is not asked for a country that others choose', () => {
  openActivity('vaccination', 'add', { babyDetails: { ...mia, accessType: 'caregiver', vaccinationRegion: '' } });
  expect(alerts.current()?.message).toMatch(/^Only parents and guardians/);
  expect(alerts.current()?.buttons).toHaveLength(1);
});

test('what nobody knows opens nothing', () => {
  openActivity('dashboard', 'detail', { babyDetails: mia });
  openActivity('sleep', 'edit', { babyDetails: mia });
  expect(opened()).toEqual([]);
});
