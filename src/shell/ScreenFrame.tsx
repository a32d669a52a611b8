import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement, Suspense } from 'react';
import { Loading } from '@/components/onDemand';
import { catchError } from '@/components/waiting/catchError';

/** Around every screen: what it still has to load and its errors stay with it. */
export const ScreenFrame = catchError(({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loading />}>{children}</Suspense>
));

const screenOptions: NativeStackNavigationOptions = { headerShown: false, orientation: 'portrait' };

/** Opening a screen that is already below the current one goes back to it. */
function back(action: any) {
  if (action.type !== 'NAVIGATE') return action;
  const { payload } = action;
  const home = payload.name === 'Home' && { name: 'HomeTab', params: { screen: 'Home' } }; // also before the tabs are there
  return { ...action, payload: { ...payload, ...home, pop: true } };
}
const returning = (router: any) => ({
  getStateForAction: (state: object, action: object, options: object) =>
    router.getStateForAction(state, back(action), options),
});

/** What both stacks have in common. */
export const stack = {
  screenOptions,
  screenLayout: ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>,
  UNSTABLE_router: returning,
};
