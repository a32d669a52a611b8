import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type FakeAnswer, fakeServer } from '../apiFake';
import { onScreen } from '../onScreen';
import { changedElsewhere, learnt, questionOf } from './answers';
import { call } from './call';
import { useFirstAnswer } from './useFirstAnswer';

const getBabies = call('TEST/GET_BABIES', 'GET /patient-tracking/patient');

/** A form is opened on a phone that knows an older answer. */
async function open(answer: () => FakeAnswer | Promise<FakeAnswer>, options?: { patience: number }) {
  const sent = fakeServer(answer);
  const { store, wrapper } = onScreen(learnt(questionOf(getBabies, {}), { data: ['old'], at: Date.now() - 1000 }));
  const { result } = await renderHook(() => useFirstAnswer(getBabies, {}, options), { wrapper });
  return { sent, store, shown: () => result.current.data, settle: () => result.current.settle() };
}

test('a form begins with what holds when it opens, and stays so whatever others save', async () => {
  let answer = ['new'];
  const { sent, store, shown } = await open(() => [200, answer]);
  expect(shown()).toBeUndefined(); // what is old is not shown first, and then replaced
  await waitFor(() => expect(shown()).toEqual(['new']));
  answer = ['newest'];
  await act(async () => {
    store.dispatch(changedElsewhere());
  });
  await waitFor(() => expect(sent).toHaveLength(2));
  await act(async () => {});
  expect(shown()).toEqual(['new']);
});

test('without a connection it begins with what is known', async () => {
  const { shown } = await open(() => 'offline');
  await waitFor(() => expect(shown()).toEqual(['old']));
});

test.each(['known', 'begun without'])('on a slow line a form stays as it was %s', async (how) => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  let send = (_: FakeAnswer) => {};
  const { shown, settle } = await open(() => new Promise((answer) => (send = answer)), { patience: 1000 });
  if (how === 'known') await act(async () => jest.advanceTimersByTime(1000));
  else await act(async () => settle());
  const begun = how === 'known' ? ['old'] : undefined;
  expect(shown()).toEqual(begun);
  await act(async () => send([200, ['new']]));
  await act(async () => jest.advanceTimersByTime(1000));
  expect(shown()).toEqual(begun);
  jest.useRealTimers();
});
