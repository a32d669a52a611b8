import type { Baby } from '@contract/babies';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { switchBaby } from '@/foundation/app/routines';
import { createAppStore } from '@/foundation/store/createAppStore';
import SelectVaccination from './SelectVaccination';

const mockReplace = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ replace: mockReplace }),
  useRoute: () => ({ params: {} }),
}));

const measles = { id: 'v1', title: 'Measles', description: '', vaccinationAgainst: [], ageGroups: [] };
const planned = { id: 'a1', status: 1, startDate: '2027-03-01', details: measles, vaccination: {} };

test('a vaccine that is found before the schedule is known is the planned dose, not another one', async () => {
  jest.useFakeTimers();
  let tell = (_: FakeAnswer) => {};
  const schedule = new Promise<FakeAnswer>((settle) => {
    tell = settle;
  });
  fakeServer(({ path }) => {
    if (path.endsWith('/vaccinationSchedule')) return schedule;
    if (!path.endsWith('/search')) return [200, { results: [] }];
    return [200, { results: [measles], activities: [{ id: planned.id, vaccination_id: measles.id }] }];
  });
  const store = createAppStore();
  store.dispatch(switchBaby({ id: 'mia', firstName: 'Mia', vaccinationRegion: 'india' } as Baby));
  render(
    <Provider store={store}>
      <SelectVaccination />
    </Provider>,
  );
  const pass = () => act(() => jest.advanceTimersByTimeAsync(500));
  fireEvent.changeText(screen.getByRole('searchbox'), 'Measles');
  await pass();
  expect(screen.queryByRole('button', { name: /^Measles/ })).toBeNull();
  tell([200, { results: [planned] }]);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: /^Measles/ }));
  expect(mockReplace).toHaveBeenCalledWith('RecordVaccination', expect.objectContaining({ data: planned }));
});
