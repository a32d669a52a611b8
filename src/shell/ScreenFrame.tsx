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
const returning = (router: any) => ({
  getStateForAction: (state: object, action: any, options: object) =>
    router.getStateForAction(
      state,
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    ),
});

/** What both stacks have in common. */
export const stack = {
  screenOptions,
  screenLayout: ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>,
  UNSTABLE_router: returning,
};
