import type { Baby } from '@contract/babies';
import type { Memory } from '@contract/memories';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { AddedMemoryComponent } from './AddedMemoryComponent';

test('a heart that is pressed twice is sent once after the other: the last press counts', async () => {
  const answers: ((answer: FakeAnswer) => void)[] = [];
  const sent = fakeServer(() => new Promise<FakeAnswer>((answer) => answers.push(answer)));
  const memory = { id: 'm1', images: [], notes: '', date: '2026-03-10T10:00:00.000Z', isFavourite: false };
  render(
    <AddedMemoryComponent
      memoryData={memory as unknown as Memory}
      baby={{ id: 'b1', dob: '2025-12-01T10:00:00.000Z' } as Baby}
      removeFromAppointment={() => {}}
    />,
    onScreen(),
  );
  const press = () =>
    act(async () => {
      fireEvent.press(screen.getByRole('switch'));
    });
  await press();
  await press();
  expect(sent.map(({ path }) => path)).toEqual(['/memories/m1/markFavourite']);
  await act(async () => answers[0]!([200, {}]));
  expect(sent.at(-1)!.path).toBe('/memories/m1/unmarkFavourite');
});
