import type { Baby } from '@contract/babies';
import type { Milestone } from '@contract/milestones';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { setCurrentNetworkState } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import { useMemoryForm } from './useMemoryForm';

const { store, page } = onScreen();

afterEach(() => jest.restoreAllMocks());

test('a memory that was saved without a connection is sent once there is one, days later too, if it says what it is of', async () => {
  const onSaved = jest.fn();
  const open = () => renderHook(() => useMemoryForm({ baby: { id: 'mia' } as Baby, onSaved }), { wrapper: page });
  const sent = fakeServer(() => [201, { id: 'm1' }]);
  const write = (changes: object) => act(async () => form.result.current.set(changes));
  let form = open();
  await write({ notes: 'Snow!', milestone: { id: 'snow' } as Milestone });
  await act(async () => form.result.current.save());
  await write({ milestone: undefined });
  form.unmount();

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 50 * 3_600_000);
  store.dispatch(setCurrentNetworkState(true));
  form = open();
  await act(async () => {});
  expect(form.result.current.values.notes).toBe('Snow!');
  expect(sent).toEqual([]);
  await write({ milestone: { id: 'snow' } as Milestone });
  form.unmount();
  form = open();
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(sent).toHaveLength(1);
});
