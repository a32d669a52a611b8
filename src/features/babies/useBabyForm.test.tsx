import type { User } from '@contract/account';
import type { Baby } from '@contract/babies';
import { act, renderHook } from '@testing-library/react-native';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { BABIES } from '@/foundation/app/calls';
import { setUser, switchBaby } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { learnt } from '@/foundation/store/answers';
import { useBabyForm } from './useBabyForm';

const { store, page } = onScreen();
const [mia, leo] = ['Mia', 'Leo'].map((firstName) => ({ id: firstName, firstName })) as [Baby, Baby];

test.each([
  ['takes the place of the current one', false, leo],
  ['leaves alone whoever has gone on with another', true, mia],
])('a new baby %s', async (_, isLeft, current) => {
  store.dispatch(setUser({ id: 7 } as User));
  store.dispatch(learnt(BABIES, { data: [mia] }));
  store.dispatch(switchBaby(mia));
  let answer!: (reply: FakeAnswer) => void;
  fakeServer(
    () =>
      new Promise<FakeAnswer>((settle) => {
        answer = settle;
      }),
  );
  const { result, unmount } = await renderHook(() => useBabyForm('add'), { wrapper: page });
  await act(async () => result.current.set({ firstName: 'Leo', dob: new Date().toISOString() }));
  let created!: Promise<unknown>;
  await act(async () => {
    created = result.current.create();
  });
  if (isLeft) await unmount();
  await act(async () => {
    answer([201, leo]);
    await created;
  });
  expect(babyDetailSelector(store.getState())).toEqual(current);
});
