import type { Baby } from '@contract/babies';
import { act, renderHook } from '@testing-library/react-native';
import { BABIES } from '@/foundation/app/calls';
import { switchBaby } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import { learnt } from '@/foundation/store/answers';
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
    const { store, wrapper } = onScreen();
    const know = (babies: Baby[]) => store.dispatch(learnt(BABIES, { data: babies }));
    know([mia, leo]);
    store.dispatch(switchBaby(mia));
    const { result } = await renderHook(useIt, { wrapper });
    await act(async () => {
      know([mia, { ...leo, firstName: 'Leon' }]);
      store.dispatch(switchBaby(leo));
    });
    expect(result.current.firstName).toBe(name);
  },
);
