import type { Notification } from '@contract/notifications';
import dayjs from 'dayjs';
import { pendingAction, rowsOf, sectionsOf } from './inbox';

const now = dayjs('2026-03-10T00:30:00');
const row = (id: string, date: string, changes: object = {}) =>
  ({
    id,
    userId: 1,
    title: id,
    date,
    dateTime: date,
    isRead: false,
    action: 'open_app',
    payload: {},
    ...changes,
  }) as unknown as Notification;

test('the list holds the rows of the user, newest first, without popups', () => {
  const results = [
    row('older', '2026-03-08T10:00:00'),
    row('popup', '2026-03-10T00:10:00', { action: 'trigger_popup' }),
    row('of somebody else', '2026-03-10T00:10:00', { userId: 2 }),
    row('newer', '2026-03-10T00:20:00'),
  ];
  expect(rowsOf(results, 1 as never).map(({ id }) => id)).toEqual(['newer', 'older']);
});

test('days follow the calendar and not the hours that passed', () => {
  const rows = [
    row('after midnight', '2026-03-10T00:05:00'),
    row('half an hour earlier', '2026-03-09T23:50:00'),
    row('the day before', '2026-03-08T23:59:00'),
    row('tomorrow', '2026-03-11T08:00:00'),
  ];
  expect(sectionsOf(rows, now).map(({ title, data }) => [title, ...data.map(({ id }) => id)])).toEqual([
    ['common.today', 'after midnight'],
    ['common.yesterday', 'half an hour earlier'],
    ['common.older', 'the day before', 'tomorrow'],
  ]);
  expect(sectionsOf([], now)).toEqual([]);
});

test('a row becomes an action in the form of a push message', () => {
  const { data } = pendingAction(row('n1', '', { payload: { module: 'documents' } }));
  expect(data).toMatchObject({ id: 'n1', action: 'open_app', payload: '{"module":"documents"}' });
});
