import type { Baby } from '@contract/types';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useQuestionForm } from './useQuestionForm';

test('a question whose answer got lost is the same one when it is sent after a restart', async () => {
  const sent = fakeServer(({ method }) => (method === 'POST' ? 'offline' : [200, []]));
  const open = () => {
    const store = createAppStore();
    const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
    return renderHook(() => useQuestionForm({ id: 'mia' } as Baby, () => {}), { wrapper });
  };
  const before = open();
  await act(async () =>
    before.result.current.set({
      description: 'A rash',
      picked: 'pediatrician',
      chosen: 'pediatrician',
      step: 'doctor',
    }),
  );
  await act(async () => before.result.current.goOn());
  expect(before.result.current.refusal).toBeTruthy();
  before.unmount();

  const after = open();
  await act(async () => after.result.current.goOn());
  const [first, second] = sent.flatMap(({ body }) => body?.draftId ?? []);
  expect(second).toBe(first);
});
