import '@/shell/texts';
import type { Baby } from '@contract/babies';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { switchBaby } from '@/foundation/app/routines';
import { navigate } from '@/foundation/navigation';
import { onScreen, Screens } from '@/foundation/onScreen';
import VaccinationCard from './VaccinationCard';

const Home = () => null;
const leo = { id: 'leo', firstName: 'Leo', dob: '2025-01-01T10:00:00.000Z', accessType: 'primary' } as Baby;
const age = { slug: '12-weeks', name: '12 weeks', order: 1, metaData: { value: 3 } };
const dose = (title: string, startDate: string) => ({
  id: title,
  status: 'pending',
  startDate,
  vaccination: {},
  details: { id: title, title, isSystemDefined: true, ageGroups: [age], vaccinationAgainst: [] },
});

// The first one waits for four weeks more, since the one before it was late.
const results = [dose('6-in-1', '2025-04-20T10:30:00.000Z'), dose('MenB', '2025-03-26T10:30:00.000Z')];

async function open(name: string) {
  const { wrapper } = onScreen(switchBaby(leo));
  render(<Screens of={{ Home, VaccinationCard }} />, { wrapper });
  await act(async () => navigate('VaccinationCard'));
  fireEvent.press(await screen.findByRole('checkbox', { name }));
}
const save = () => fireEvent.press(screen.getByRole('button', { name: /^Save/ }));

test.each([
  ['All', /20 Apr 2025/, ['2025-04-20', '2025-04-20']],
  ['MenB', /26 Mar 2025/, ['2025-03-26']],
])('what was given at one age is saved with the day that is shown: %s', async (name, shown, days) => {
  const calls = fakeServer(({ method }) => [200, method === 'PUT' ? { id: 'saved' } : { results }]);
  await open(name);
  screen.getByLabelText(shown);
  save();
  const saved = () => calls.flatMap(({ method, body }) => (method === 'PUT' ? [body.vaccination.givenOn] : []));
  await waitFor(() => expect(saved()).toEqual(days));
  await act(async () => {});
});

/** Two doses of a card, of which the first is saved when the connection is lost. It is back by now. */
async function saveHalf() {
  let isLost = true;
  const calls = fakeServer(({ method, path }) => {
    if (method !== 'PUT') return [200, { results }];
    return isLost && path.endsWith('MenB') ? 'offline' : [200, { id: 'saved' }];
  });
  const sent = () => calls.filter(({ method }) => method === 'PUT');
  await open('All');
  save();
  await waitFor(() => expect(sent()).toHaveLength(2));
  fireEvent.press(await screen.findByRole('button', { name: 'Not now' }));
  isLost = false;
  return sent;
}

test('where the connection is lost halfway, the next try corrects what the first has saved', async () => {
  const sent = await saveHalf();
  save();
  await waitFor(() => expect(sent()).toHaveLength(4));
  await act(async () => {});
  const [first] = sent();
  expect(first!.body.draftId).toBeTruthy();
  for (const { body } of sent()) expect(body.draftId).toBe(first!.body.draftId);
});

test('what is unticked after a save that failed halfway waits again', async () => {
  const sent = await saveHalf();
  fireEvent.press(screen.getByRole('checkbox', { name: '6-in-1' }));
  save();
  await waitFor(() => expect(sent()).toHaveLength(4));
  await act(async () => {});
  const states = sent()
    .slice(2)
    .map(({ path, body }) => [path.split('/').at(-1), body.status, body.shownStatus]);
  expect(states).toEqual([
    ['MenB', 'completed', 'pending'],
    ['6-in-1', 'pending', 'pending'],
  ]);
});
