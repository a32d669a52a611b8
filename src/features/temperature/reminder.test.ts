import '@/shell/texts';
import type { ActivityConfig } from '@contract/activities';
import { changeLanguage } from '@/foundation/texts';
import { generateReadableRecurrence, reminderOf } from './reminder';

const until = new Date(2027, 2, 5, 23, 59).toISOString();

test.each([
  [{ interval: 2, until }, 'Every 2 hours until 5 Mar', 'हर 2 घंटे में, 5 मार्च तक'],
  [{ interval: 1, until }, 'Every hour until 5 Mar', 'हर घंटे, 5 मार्च तक'],
  [{ interval: 0 }, 'Every hour', 'हर घंटे'],
  [{ interval: 24 }, 'Every day', 'हर दिन'],
])('a reminder says in words when it comes %#', (reminder, english, hindi) => {
  changeLanguage('hi');
  expect(generateReadableRecurrence(reminder)).toBe(hindi);
  changeLanguage('en');
  expect(generateReadableRecurrence(reminder)).toBe(english);
});

test('a reminder is on until its last day is over', () => {
  const config = (activityType: string, isReminderOn: boolean) =>
    ({ activityType, isReminderOn, reminder: { isRepeatOn: isReminderOn, interval: 2, until } }) as ActivityConfig;
  const [sleep, off, on] = [config('sleep', true), config('temperature', false), config('temperature', true)];
  const before = new Date(2027, 2, 5, 12);
  expect(reminderOf([sleep, off], before)).toBeUndefined();
  expect(reminderOf([sleep, on], before)).toBe(on);
  expect(reminderOf([sleep, on], new Date(2027, 2, 6))).toBeUndefined();
});
