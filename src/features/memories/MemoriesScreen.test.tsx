import '@/shell/texts';
import type { Baby } from '@contract/babies';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { switchBaby } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import MemoriesScreen from './MemoriesScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));
jest.mock('@/platform/video/Loop', () => ({ Loop: () => null }));

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('without a connection the album can be leafed through, and closed again', async () => {
  const memory = { id: 'm1', images: [], notes: 'First steps', date: '2026-03-10T10:00:00.000Z' };
  const found = { results: [memory], totalCount: 1, pagination: { currentPage: 1, size: 10, totalCount: 1 } };
  let album: FakeAnswer = [200, found];
  fakeServer(({ path }) => (path.startsWith('/memories') ? album : [200, { results: [] }]));
  const { wrapper } = onScreen(switchBaby({ id: 'mia', firstName: 'Mia', dob: '2025-12-01T10:00:00.000Z' } as Baby));
  render(<MemoriesScreen />, { wrapper });
  await screen.findByText('First steps');
  album = 'offline';
  await press('Calendar');
  await screen.findByText('Try again');
  await press('Close the calendar');
  screen.getByText('First steps');
});
