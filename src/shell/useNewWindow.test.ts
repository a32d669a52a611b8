import { renderHook } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { restartApp } from '@/platform/restart';
import { useNewWindow } from './useNewWindow';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

test('an app to which Android gives a second window begins anew, or it could add no photo', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  renderHook(useNewWindow).unmount();
  expect(restartApp).not.toHaveBeenCalled();
  renderHook(useNewWindow);
  expect(restartApp).toHaveBeenCalledTimes(1);
});
