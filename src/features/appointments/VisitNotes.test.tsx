import '@/shell/texts';
import type { Appointment } from '@contract/appointments';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { VisitNotes } from './VisitNotes';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = () => act(() => jest.advanceTimersByTimeAsync(5000));
const write = (text: string) => fireEvent.changeText(screen.getByLabelText('Notes'), text);

/** The page of a visit, on which others may write too. */
function open(notes: string) {
  const store = createAppStore();
  const page = (stored: string) => (
    <Provider store={store}>
      <VisitNotes visit={{ id: 'visit', notes: stored } as Appointment} />
    </Provider>
  );
  const { rerender, unmount } = render(page(notes));
  return { learn: (stored: string) => rerender(page(stored)), leave: unmount };
}

test('notes go out one after the other: nothing that was written first can arrive last', async () => {
  const answers: ((answer: FakeAnswer) => void)[] = [];
  const sent = fakeServer(() => new Promise<FakeAnswer>((answer) => answers.push(answer)));
  open('');
  const notes = () => sent.map(({ body }) => body.notes);
  for (const text of ['Left ear', 'Left ear red']) {
    write(text);
    await pass();
  }
  expect(notes()).toEqual(['Left ear']);
  answers[0]!([200, {}]);
  await pass();
  expect(notes()).toEqual(['Left ear', 'Left ear red']);
});

test('a letter that was typed and taken back wipes nothing that somebody else writes', async () => {
  const sent = fakeServer(() => [200, {}]);
  const { learn, leave } = open('');
  write('L');
  write('');
  await pass();
  learn('Fever since Monday');
  leave();
  await pass();
  expect(sent).toEqual([]);
});

test('what somebody else has written since shows, though the field still has the focus', async () => {
  fakeServer(() => [200, {}]);
  const { learn } = open('');
  fireEvent(screen.getByLabelText('Notes'), 'focus');
  write('Left ear');
  await pass();
  learn('Left ear');
  learn('Left ear, fever');
  await pass();
  screen.getByDisplayValue('Left ear, fever');
  expect(screen.queryByText(/^Saving/)).toBeNull();
});
