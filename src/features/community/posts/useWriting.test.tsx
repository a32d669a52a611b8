import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useWriting } from './useWriting';

test('a post whose answer got lost is the same one when it is sent after a restart', async () => {
  const sent: string[] = [];
  const writing = {
    ...{ name: 'post', initial: { text: '', media: [] }, said: 'community.posted', onSent: () => {} },
    async send(_: object, draftId: string) {
      sent.push(draftId);
      return { ok: false as const };
    },
  };
  const open = () => {
    const store = createAppStore();
    const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
    return renderHook(() => useWriting(writing), { wrapper });
  };
  const before = open();
  await act(async () => before.result.current.set({ text: 'She smiles' }));
  await act(async () => before.result.current.send());
  before.unmount();
  const after = open();
  await act(async () => after.result.current.send());
  expect(sent).toEqual([sent[0], sent[0]]);
});
