import type { Baby } from '@contract/babies';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { switchBaby } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import SelectVaccination from './SelectVaccination';

const mockReplace = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ replace: mockReplace }),
  useRoute: () => ({ params: {} }),
}));

const measles = { id: 'v1', title: 'Measles', description: '', vaccinationAgainst: [], ageGroups: [] };
const planned = { id: 'a1', status: 1, startDate: '2027-03-01', details: measles, vaccination: {} };

function open(answer: Parameters<typeof fakeServer>[0]) {
  jest.useFakeTimers();
  fakeServer(answer);
  const { wrapper } = onScreen(switchBaby({ id: 'mia', firstName: 'Mia', vaccinationRegion: 'india' } as Baby));
  render(<SelectVaccination />, { wrapper });
}
const pass = () => act(() => jest.advanceTimersByTimeAsync(500));
async function search(text: string) {
  fireEvent.changeText(screen.getByRole('searchbox'), text);
  await pass();
}

test('a vaccine that is found before the schedule is known is the planned dose, not another one', async () => {
  let tell = (_: FakeAnswer) => {};
  const schedule = new Promise<FakeAnswer>((settle) => {
    tell = settle;
  });
  open(({ path }) => {
    if (path.endsWith('/vaccinationSchedule')) return schedule;
    if (!path.endsWith('/search')) return [200, { results: [] }];
    return [200, { results: [measles], activities: [{ id: planned.id, vaccination_id: measles.id }] }];
  });
  await search('Measles');
  expect(screen.queryByRole('button', { name: /^Measles/ })).toBeNull();
  tell([200, { results: [planned] }]);
  await pass();
  fireEvent.press(screen.getByRole('button', { name: /^Measles/ }));
  expect(mockReplace).toHaveBeenCalledWith('RecordVaccination', expect.objectContaining({ data: planned }));
});

test('a disease is found by a part of its name in any case, and comes with a vaccine of the family’s own', async () => {
  const diseases = ['Dengue', 'Chickenpox (varicella)'].map((name) => ({ id: name, name, slug: name.toLowerCase() }));
  open(({ path }) => [200, { results: path.includes('taxonomy') ? diseases : [], activities: [] }]);
  await pass();
  await search('chickenpox');
  expect(screen.getByRole('button', { name: 'Chickenpox (varicella)' })).toBeTruthy();
  expect(screen.queryByText('Dengue')).toBeNull();
  await search('dengue');
  fireEvent.press(screen.getByRole('button', { name: 'activity.addANewVaccination' }));
  expect(mockReplace).toHaveBeenLastCalledWith(
    'AddCustomVaccination',
    expect.objectContaining({ selectedVaccinationAgainst: ['dengue'] }),
  );
});
