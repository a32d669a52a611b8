import '@/shell/texts';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { OtpVerifyModal } from './OtpVerifyModal';

jest.mock('@/platform/network', () => ({ isConnected: async () => true }));

afterEach(() => jest.useRealTimers());

test('whoever waits for a new code hears that it was not sent, and can ask once more', async () => {
  jest.useFakeTimers();
  const sent = fakeServer(() => (sent.length === 1 ? 'offline' : [201, { success: true }]));
  render(<OtpVerifyModal visible email="zara@example.org" onClose={() => {}} onProved={() => {}} />, onScreen());
  const aSecond = () => act(() => jest.advanceTimersByTimeAsync(1000));
  const press = async (name: string | RegExp) => {
    fireEvent.press(screen.getByRole('button', { name }));
    await aSecond();
  };
  jest.setSystemTime(Date.now() + 60_000);
  await aSecond();
  await press(/Send a new one/);
  await press('Try again');
  expect(sent.map(({ body }) => body)).toEqual([{ email: 'zara@example.org' }, { email: 'zara@example.org' }]);
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});
