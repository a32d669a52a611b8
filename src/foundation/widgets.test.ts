import type { Activity } from '@contract/types';
import { widgetStore } from '@/platform/widgetStore';
import { resetAllData } from './api';
import {
  getWidgetQueryParameters,
  setActivityDetailsForAllToSharedGroup,
  setActivityDetailsToSharedGroup,
} from './widgets';

jest.mock('@/platform/widgetStore', () => ({
  widgetStore: {
    setItem: jest.fn(async () => {}),
    removeItem: jest.fn(async () => {}),
    clear: jest.fn(async () => {}),
  },
}));
const written = jest.mocked(widgetStore.setItem);
beforeEach(() => written.mockClear());

const mia = { id: 'mia', firstName: 'Mia' };
const at = (hours: number) => new Date(Date.now() - hours * 3600_000).toISOString();
const record = (body: object) => ({ babyId: 'mia', startDate: at(3), endDate: at(2), ...body }) as Activity;

test.each([
  [{ activityType: 'pumping', pumping: { amount: 119.6, amountUnit: 'ml' } }, 'miapumpingActivityDetails', '120 ml'],
  [{ activityType: 'diaper', diaper: { type: 'wet' } }, 'miadiaperActivityDetails', 'WET'],
  [{ activityType: 'diaper' }, 'miadiaperActivityDetails', 'WET'],
  [
    { activityType: 'feeding', feeding: { feedType: 'nursing', nursing: { duration: 300 } } },
    'mianursingActivityDetails',
    '5 mins',
  ],
  [{ activityType: 'feeding', feeding: { feedType: 'bottle' } }, 'mianursingActivityDetails', ''],
])('a widget shows the latest record: %#', (body, key, typeOrAmount) => {
  setActivityDetailsToSharedGroup(record(body), mia);
  expect(written).toHaveBeenCalledWith(key, expect.objectContaining({ isActivityPresent: true, typeOrAmount }));
});

test.each([
  [0, true],
  [24, false],
])('a record of %d hours ago is of today: %s', (hours, isToday) => {
  setActivityDetailsToSharedGroup(record({ activityType: 'diaper', endDate: at(hours) }), mia);
  expect(written).toHaveBeenCalledWith('miadiaperActivityDetails', expect.objectContaining({ isToday }));
});

test('kinds without a record are reset, records of another baby left alone', async () => {
  await setActivityDetailsForAllToSharedGroup([record({ activityType: 'sleep', sleep: { duration: 3725 } })], mia);
  expect(written.mock.calls).toEqual([
    [
      'miasleepActivityDetails',
      expect.objectContaining({
        timeAgo: '2 hours ago',
        sleepDuration: { totalHours: '1', totalMinutes: '2', totalSeconds: '5' },
      }),
    ],
    ['miadiaperActivityDetails', { isActivityPresent: false }],
    ['mianursingActivityDetails', { isActivityPresent: false }],
    ['miapumpingActivityDetails', { isActivityPresent: false }],
  ]);
  written.mockClear();
  await setActivityDetailsForAllToSharedGroup([record({ babyId: 'leo', activityType: 'sleep' })], mia);
  expect(written).not.toHaveBeenCalled();
});

test('signing out takes the data of every baby', () => {
  resetAllData();
  expect(widgetStore.clear).toHaveBeenCalledTimes(1);
});

test.each([
  ['x?babyId=12&action=start&isFromWidget=true', { babyId: '12', action: 'start', isFromWidget: 'true' }],
  ['x?a=1&b&=2&c=', { a: '1' }],
  ['x?a=1=2&name=a%20b+c', { a: '1', name: 'a b+c' }],
  ['x?a=b?c', { a: 'b?c' }],
  ['x?good=1&bad=%E0%A4', {}],
  ['x', {}],
  [undefined as never, {}],
])('%s is read', (link, values) => expect(getWidgetQueryParameters(link)).toEqual(values));
