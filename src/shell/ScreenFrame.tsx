import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactElement, Suspense, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText, type } from '@/components/CustomText';
import { catchError } from '@/components/catchError';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { isConnected } from '@/platform/network';
import { restartApp } from '@/platform/restart';

/** Around every screen: it is loaded when it is first opened, and its errors stay with it. */
export const ScreenFrame = catchError(({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loading />}>{children}</Suspense>
));

const PATIENCE = 6000;

/** Until the code of a screen is there. It is fetched again and again; a newer build may have taken its place, though. */
export function Loading() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const startAnew = async () => {
    if (await isConnected()) restartApp();
    else alertBox(localize('common.alert'), localize('common.internetNotConnectedYet'));
  };
  return (
    <View style={styles.middle}>
      <ActivityIndicator color={colors.primary} />
      {isLate && (
        <>
          <CustomText {...type.quiet} role="alert" style={styles.text}>
            {localize('shell.takesLong')}
          </CustomText>
          <Button look="text" title={localize('common.tryAgain')} onPress={startAnew} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(12),
    paddingHorizontal: RfW(32),
    backgroundColor: colors.pageBackground,
  },
  text: { textAlign: 'center' },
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
