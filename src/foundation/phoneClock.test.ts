import { comparePhoneClock, phoneIsBehind } from './phoneClock';

afterEach(() => jest.useRealTimers());

test('the phone’s clock is compared with that of answers that came at once', () => {
  jest.useFakeTimers({ now: new Date('2026-03-10T12:00:00Z') });
  const answered = (time: string | null, secondsAgo = 1) => {
    comparePhoneClock(Date.now() - secondsAgo * 1000, time);
    return phoneIsBehind();
  };
  expect(answered('Tue, 10 Mar 2026 17:00:00 GMT')).toBe(300);
  expect(answered(null)).toBe(300);
  expect(answered('Tue, 10 Mar 2026 11:56:00 GMT')).toBe(0);
  expect(answered('Tue, 10 Mar 2026 09:00:00 GMT', 3 * 3600)).toBe(0); // it slept until now
  expect(answered('Tue, 10 Mar 2026 09:00:00 GMT')).toBe(-180);
});
