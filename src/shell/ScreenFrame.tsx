import type { NavigationState } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement, Suspense } from 'react';
import { catchError } from '@/components/waiting/catchError';
import { Loading } from '@/components/waiting/Loading';

/** Around every screen: what it still has to load and its errors stay with it. */
export const ScreenFrame = catchError(({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loading />}>{children}</Suspense>
));

const screenOptions: NativeStackNavigationOptions = { headerShown: false, orientation: 'portrait' };

/**
 * Opening a screen that is already below the current one goes back to it. The home screen is found before the tabs are
 * drawn too, but not by a new parent, who has none yet.
 */
const returning = (router: any) => ({
  getStateForAction(state: NavigationState, action: any, options: object) {
    if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
    const isHome = action.payload.name === 'Home' && state.routes.some(({ name }) => name === 'HomeTab');
    const target = isHome ? { name: 'HomeTab', params: { screen: 'Home' } } : action.payload;
    return router.getStateForAction(state, { ...action, payload: { ...target, pop: true } }, options);
  },
});

/** What both stacks have in common. */
export const stack = {
  screenOptions,
  screenLayout: ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>,
  UNSTABLE_router: returning,
};
