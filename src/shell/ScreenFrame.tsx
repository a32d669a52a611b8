import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement, Suspense } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { catchError } from '@/components/catchError';
import { colors } from '@/foundation/theme';

/** Around every screen: it is loaded when it is first opened, and its errors stay with it. */
export const ScreenFrame = catchError(({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loading />}>{children}</Suspense>
));

const Loading = () => (
  <View style={styles.middle}>
    <ActivityIndicator color={colors.primary} />
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.pageBackground },
});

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
