import type { Baby } from '@contract/babies';
import { type NavigationState, StackActions } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement, Suspense } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useInFront } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { Loading } from '@/components/waiting/Loading';
import { resumePlace } from '@/platform/place';

interface FrameProps {
  children: ReactElement;
}

/** What a screen still has to load and its errors stay with it. */
const Loaded = catchError(({ children }: FrameProps) => <Suspense fallback={<Loading />}>{children}</Suspense>);

/** Around every screen. Screen readers lead to it, past the tabs, and begin there when it has come to the front. */
export function ScreenFrame({ children }: FrameProps) {
  useInFront(resumePlace);
  return (
    <View role="main" tabIndex={-1} style={styles.page}>
      <Loaded>{children}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, outlineWidth: 0 } });

const screenOptions: NativeStackNavigationOptions = {
  headerShown: false,
  // An iPhone is upright by its settings, and would keep a film upright too.
  orientation: Platform.OS === 'ios' ? undefined : 'portrait',
};

type Opened = { name: string; params?: { babyDetails?: Baby } };
const isOfTwin = (one: Opened, other: Opened) => {
  const [baby, twin] = [one.params?.babyDetails?.id, other.params?.babyDetails?.id];
  return !!baby && !!twin && baby !== twin;
};

/**
 * Opening a screen that is already below the current one goes back to it, but for that of another baby: who is called to the
 * dose of one twin after the other finds both. The home screen is found before the tabs are drawn too, but not by a new
 * parent, who has none yet.
 */
const returning = (router: any) => ({
  getStateForAction(state: NavigationState, action: any, options: object) {
    if (action.type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
    const isHome = action.payload.name === 'Home' && state.routes.some(({ name }) => name === 'HomeTab');
    const target = isHome ? { name: 'HomeTab', params: { screen: 'Home' } } : action.payload;
    const known = state.routes.findLast(({ name }) => name === target.name) as Opened | undefined;
    if (known && isOfTwin(known, target)) {
      return router.getStateForAction(state, StackActions.push(target.name, target.params), options);
    }
    return router.getStateForAction(state, { ...action, payload: { ...target, pop: true } }, options);
  },
});

/** What both stacks have in common. */
export const stack = {
  screenOptions,
  // The tabs are no screen: each of them holds its own.
  screenLayout: ({ children, route }: FrameProps & { route: { name: string } }) =>
    route.name === 'HomeTab' ? <Loaded>{children}</Loaded> : <ScreenFrame>{children}</ScreenFrame>,
  UNSTABLE_router: returning,
};
