import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { fakeClock } from '@/components/dates/clockFake';
import { fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { alerts } from '@/platform/alert';
import { OwnFood } from './OwnFood';

fakeClock();

test('a food that could not be saved is told of over its name, and tried again', async () => {
  const answers: [number, object?][] = [[503], [201, {}]];
  fakeServer(() => answers.shift()!);
  const onAdded = jest.fn();
  render(<OwnFood visible onClose={() => {}} name="Sattu" kind="1" onAdded={onAdded} />, onScreen());
  fireEvent.press(await screen.findByRole('button', { name: 'Save' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await waitFor(() => expect(onAdded).toHaveBeenCalledWith('Sattu'));
});

test('whoever has closed the sheet meanwhile is told all the same', async () => {
  let refuse!: (answer: [number]) => void;
  fakeServer(() => new Promise((settle) => (refuse = settle)));
  const food = (visible: boolean) => (
    <OwnFood visible={visible} onClose={() => {}} name="Sattu" kind="1" onAdded={() => {}} />
  );
  const { rerender } = render(food(true), onScreen());
  const save = await screen.findByRole('button', { name: 'Save' });
  await act(async () => {
    fireEvent.press(save);
  });
  rerender(food(false));
  act(() => jest.runAllTimers());
  await act(async () => refuse([503]));
  await waitFor(() => expect(alerts.current()?.buttons[0]?.text).toBe('Try again'));
});
