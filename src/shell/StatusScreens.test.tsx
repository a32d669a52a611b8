import { act, render, screen } from '@testing-library/react-native';
import { NetworkInfo } from './StatusScreens';

let mockIsTyping = true;
jest.mock('@/platform/keyboard', () => ({
  ...jest.requireActual('@/platform/keyboard'),
  isTyping: () => mockIsTyping,
}));

test('a lost connection is told, but not in the middle of a word', () => {
  jest.useFakeTimers();
  render(<NetworkInfo netInfo={false} handleRequest={() => {}} />);
  const pass = () => act(() => jest.advanceTimersByTime(10_000));
  const told = () => screen.queryByRole('heading', { name: 'shell.connectionLost' });
  pass();
  expect(told()).toBeNull();
  mockIsTyping = false;
  pass();
  expect(told()).toBeTruthy();
});
