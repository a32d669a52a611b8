import type { Baby } from '@contract/babies';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useQuestionForm } from './useQuestionForm';

const Stack = createNativeStackNavigator();
const store = createAppStore();
const OnScreen = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Question">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
);

test('a symptom that was corrected takes its doctor back: the one whom the parent picked is asked', async () => {
  const free = (slug: string) => ({ slug, metaData: { isFree: true } });
  fakeServer(() => [200, [free('pediatrician'), free('dentist')]]);
  const { result } = renderHook(() => useQuestionForm({ id: 'mia' } as Baby, () => {}), { wrapper: OnScreen });
  await waitFor(() => expect(result.current.specialities.data).toHaveLength(2));
  await act(async () => result.current.pick('pediatrician'));
  for (const [symptom, doctors] of [
    ['tooth-ache', ['pediatrician', 'dentist']],
    ['fever', ['pediatrician']],
  ] as const) {
    await act(async () => result.current.set({ symptoms: [symptom], step: 'symptoms' }));
    await act(async () => result.current.goOn());
    expect(result.current.offered.map(({ slug }) => slug)).toEqual(doctors);
    expect(result.current.choice?.slug).toBe(doctors.at(-1));
  }
});

test('what was meant for a doctor who has ended the conversation is asked anew, below what was begun', async () => {
  const ask = (typed?: string) =>
    renderHook(() => useQuestionForm({ id: 'leo' } as Baby, () => {}, typed), { wrapper: OnScreen });
  const begun = ask();
  await act(async () => begun.result.current.set({ description: 'He coughs' }));
  begun.unmount();
  for (const _ of ['', 'after a reload']) {
    const { result, unmount } = ask('Is it the drops?');
    await waitFor(() => expect(result.current.values.description).toBe('He coughs\nIs it the drops?'));
    unmount();
  }
});
