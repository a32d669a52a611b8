import type { Appointment } from '@contract/appointments';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { VisitNotes } from './VisitNotes';

test('notes go out one after the other: nothing that was written first can arrive last', async () => {
  jest.useFakeTimers();
  const answers: ((answer: FakeAnswer) => void)[] = [];
  const sent = fakeServer(() => new Promise<FakeAnswer>((answer) => answers.push(answer)));
  const visit = { id: 'visit', notes: '' } as Appointment;
  render(
    <Provider store={createAppStore()}>
      <VisitNotes visit={visit} />
    </Provider>,
  );
  const pass = () => act(() => jest.advanceTimersByTimeAsync(5000));
  const notes = () => sent.map(({ body }) => body.notes);
  for (const text of ['Left ear', 'Left ear red']) {
    fireEvent.changeText(screen.getByLabelText('Notes'), text);
    await pass();
  }
  expect(notes()).toEqual(['Left ear']);
  answers[0]!([200, visit]);
  await pass();
  expect(notes()).toEqual(['Left ear', 'Left ear red']);
});
