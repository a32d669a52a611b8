import type { Baby } from '@contract/babies';
import type { Milestone } from '@contract/milestones';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { fakeServer } from '@/foundation/apiFake';
import { setCurrentNetworkState } from '@/foundation/app/routines';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useMemoryForm } from './useMemoryForm';

const Stack = createNativeStackNavigator();
const store = createAppStore();
const OnScreen = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Memory">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
);

afterEach(() => jest.restoreAllMocks());

test('a memory that was saved without a connection is sent once there is one, days later too, if it says what it is of', async () => {
  const onSaved = jest.fn();
  const open = () => renderHook(() => useMemoryForm({ baby: { id: 'mia' } as Baby, onSaved }), { wrapper: OnScreen });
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
