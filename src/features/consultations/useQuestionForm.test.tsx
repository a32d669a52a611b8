import type { Baby } from '@contract/babies';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { fakeServer } from '@/foundation/apiFake';
import { onScreen } from '@/foundation/onScreen';
import { useQuestionForm } from './useQuestionForm';

const { page } = onScreen();

test('a symptom that was corrected takes its doctor back: the one whom the parent picked is asked', async () => {
  const free = (slug: string) => ({ slug, metaData: { isFree: true } });
  fakeServer(() => [200, [free('pediatrician'), free('dentist')]]);
  const { result } = renderHook(() => useQuestionForm({ id: 'mia' } as Baby, () => {}), { wrapper: page });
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
    renderHook(() => useQuestionForm({ id: 'leo' } as Baby, () => {}, typed), { wrapper: page });
  const begun = ask();
  await act(async () => begun.result.current.set({ description: 'He coughs' }));
  begun.unmount();
  for (const _ of ['', 'after a reload']) {
    const { result, unmount } = ask('Is it the drops?');
    await waitFor(() => expect(result.current.values.description).toBe('He coughs\nIs it the drops?'));
    unmount();
  }
});
