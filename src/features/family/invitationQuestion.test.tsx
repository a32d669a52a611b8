import '@/shell/texts';
import type { User } from '@contract/account';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeClock } from '@/components/dates/clockFake';
import { Sheet } from '@/components/dialogs/Sheet';
import { fakeServer } from '@/foundation/apiFake';
import { setUser } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import InvitationQuestion from './InvitationQuestion';

fakeClock();
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

const invitations = [
  { id: 'a', babyName: 'Mia', invitedBy: 'Ana', email: 'ana@example.org' },
  { id: 'b', babyName: 'Tom', invitedBy: 'Zara', email: 'zara@example.org' },
  { id: 'c', babyName: 'Leo', invitedBy: 'Ana', email: 'ana@example.org' },
];

test('an invitation waits until nothing else is open, and says why an answer has failed', async () => {
  fakeServer(({ method }) => (method === 'GET' ? [200, invitations] : 'offline'));
  const { wrapper } = onScreen(setUser({ id: 1, emailVerified: true } as unknown as User));
  const page = (isAsking: boolean) => (
    <>
      <Sheet visible={isAsking}>
        <Text>May we send messages?</Text>
      </Sheet>
      <InvitationQuestion />
    </>
  );
  const { rerender } = render(page(true), { wrapper });
  await settle();
  expect(screen.queryByText('Yes, show the log')).toBeNull();
  rerender(page(false));
  await settle();
  screen.getByText(/^“Ana” \(ana@example.org\) shares the log of “Mia” and “Leo” with you/);
  fireEvent.press(screen.getByText('Yes, show the log'));
  await settle();
  expect(screen.getByText('Try again')).toBeTruthy();
});
