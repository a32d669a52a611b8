import type { Baby } from '@contract/babies';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useQuestionForm } from './useQuestionForm';

const open = () => {
  const store = createAppStore();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  return renderHook(() => useQuestionForm({ id: 'mia' } as Baby, () => {}), { wrapper });
};
type Open = ReturnType<typeof open>;
const write = ({ result }: Open, description: string) =>
  act(async () => result.current.set({ description, picked: 'pediatrician', chosen: 'pediatrician', step: 'doctor' }));

test('a question whose answer got lost is the same one when it is sent after a restart', async () => {
  const sent = fakeServer(({ method }) => (method === 'POST' ? 'offline' : [200, []]));
  const before = open();
  await write(before, 'A rash');
  await act(async () => before.result.current.goOn());
  expect(before.result.current.refusal).toBeTruthy();
  before.unmount();

  const after = open();
  await act(async () => after.result.current.goOn());
  const [first, second] = sent.flatMap(({ body }) => body?.draftId ?? []);
  expect(second).toBe(first);
});

test('a question that was left while it was sent is over: the next one is another', async () => {
  let answer!: (reply: FakeAnswer) => void;
  const sent = fakeServer(({ method }) =>
    method === 'POST'
      ? new Promise<FakeAnswer>((settle) => {
          answer = settle;
        })
      : [200, []],
  );
  const left = open();
  await write(left, 'A rash');
  await act(async () => left.result.current.goOn());
  left.unmount();
  await act(async () => answer([201, { id: 'c1' }]));

  const next = open();
  expect(next.result.current.values.description).toBe('');
  await write(next, 'A cough');
  await act(async () => next.result.current.goOn());
  const [first, second] = sent.flatMap(({ body }) => body?.draftId ?? []);
  expect(second).not.toBe(first);
});
