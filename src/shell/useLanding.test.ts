import { renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { deviceTimezone } from '@/platform/deviceInfo';
import { restartApp } from '@/platform/restart';
import { useLanding } from './useLanding';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));
jest.mock('@/platform/deviceInfo', () => ({ deviceTimezone: jest.fn() }));

const here = Intl.DateTimeFormat().resolvedOptions().timeZone;
/** No other zone has clocks like these. */
const there = 'Australia/Eucla';

test.each([
  ['goes on where it was', here, here, 0],
  ['begins anew after a flight', here, there, 1],
  // Or it would never end: such a phone knows the zone, but not its latest clocks.
  ['begins anew only once', there, there, 0],
])('an app that is taken out again %s', (_, began, now, restarts) => {
  let tell!: (state: AppStateStatus) => void;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    tell = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  AppState.currentState = 'active';
  jest.mocked(restartApp).mockClear();
  jest.mocked(deviceTimezone).mockReturnValue(began);
  renderHook(useLanding);
  tell('background');
  jest.mocked(deviceTimezone).mockReturnValue(now);
  expect(restartApp).not.toHaveBeenCalled();
  tell('active');
  expect(restartApp).toHaveBeenCalledTimes(restarts);
});
