import type { Baby } from '@contract/babies';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { BABIES } from '@/foundation/app/calls';
import { switchBaby } from '@/foundation/app/routines';
import { learnt } from '@/foundation/store/answers';
import { createAppStore } from '@/foundation/store/createAppStore';
import { useBabyOfForm, useBabyOfScreen } from './useBaby';

let mockParams: { babyDetails?: Baby };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: () => ({ params: mockParams }),
}));

const mia = { id: 'mia', firstName: 'Mia' } as Baby;
const leo = { id: 'leo', firstName: 'Leo' } as Baby;

test.each([
  ['a page that was opened for a baby', useBabyOfScreen, leo, 'Leon'],
  ['a form that was opened for a baby', useBabyOfForm, leo, 'Leon'],
  ['a page without one', useBabyOfScreen, undefined, 'Leon'],
  ['a form without one', useBabyOfForm, undefined, 'Mia'],
])(
  '%s shows the baby as it is by now, also when another becomes the current one',
  async (_, useIt, babyDetails, name) => {
    mockParams = { babyDetails };
    const store = createAppStore();
    const know = (babies: Baby[]) => store.dispatch(learnt(BABIES, { data: babies }));
    know([mia, leo]);
    store.dispatch(switchBaby(mia));
    const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
    const { result } = await renderHook(useIt, { wrapper });
    await act(async () => {
      know([mia, { ...leo, firstName: 'Leon' }]);
      store.dispatch(switchBaby(leo));
    });
    expect(result.current.firstName).toBe(name);
  },
);
