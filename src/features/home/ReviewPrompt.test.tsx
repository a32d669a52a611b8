import '@/shell/texts';
import type { User } from '@contract/account';
import type { UserId } from '@contract/types';
import { render, screen } from '@testing-library/react-native';
import { setUser } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import { LOCAL_STORAGE_DATA_KEY, removeFromStorage, updateFirstReviewInfo } from '@/foundation/storage';
import { ReviewPrompt } from './ReviewPrompt';

jest.mock('@/foundation/config', () => ({
  ...jest.requireActual('@/foundation/config'),
  APP_REVIEW_URL: 'https://store.example/wrenfold',
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('whoever has logged a few things is asked once for a review, and never at night', () => {
  removeFromStorage(LOCAL_STORAGE_DATA_KEY.FIRST_TIME_REVIEW_INFO);
  const { wrapper } = onScreen(setUser({ id: 7 } as User));
  updateFirstReviewInfo({ userId: 7 as UserId, activityCount: 5 });
  const asksAt = (time: string) => {
    jest.useFakeTimers({ now: new Date(`2026-03-10T${time}`) });
    render(<ReviewPrompt />, { wrapper });
    const isAsked = !!screen.queryByText('Does Wrenfold help you?');
    screen.unmount(); // the app is closed without an answer
    return isAsked;
  };
  expect(['03:00', '22:30', '10:00', '11:00'].map(asksAt)).toEqual([false, false, true, false]);
});
