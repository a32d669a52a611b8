import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { OwnFood } from './OwnFood';

test('a food that could not be saved is told of over its name, and tried again', async () => {
  const answers: [number, object?][] = [[503], [201, {}]];
  fakeServer(() => answers.shift()!);
  const onAdded = jest.fn();
  render(
    <Provider store={createAppStore()}>
      <OwnFood visible onClose={() => {}} name="Sattu" kind="1" onAdded={onAdded} />
    </Provider>,
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Save' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await waitFor(() => expect(onAdded).toHaveBeenCalledWith('Sattu'));
});
