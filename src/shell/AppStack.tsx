import type { User } from '@contract/account';
import { ROLE } from '@contract/codes';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Loading } from '@/components/waiting/Loading';
import { isLoginSelector, userSelector } from '@/foundation/app/selectors';
import { navigationRef } from '@/foundation/navigation';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { takeStartState } from './linking';
import { firstRoutes, SIGNED_IN_ROUTES, SIGNED_OUT_ROUTES } from './routes';
import { stack } from './ScreenFrame';
import { recordOf, screenOf } from './screens';
import { loadedSignedIn, loadSignedIn } from './signedIn';

const Stack = createNativeStackNavigator();
const Nothing = () => null;

const routesOf = (user: User) => [...firstRoutes(user, user.role === ROLE.DOCTOR), ...SIGNED_IN_ROUTES];

/** Whoever comes back needs no other screen before. */
export const startsAtHome = (state: any) =>
  isLoginSelector(state) && !!loadedSignedIn() && routesOf(userSelector(state))[0] === 'HomeTab';

/** All screens: one set before the sign-in and one after it. Entries of both sets survive the change. */
export function AppStack() {
  const user = useSelector(userSelector);
  const [home, setHome] = useState(loadedSignedIn);
  const mayEnter = useSelector(isLoginSelector);
  const isLogin = mayEnter && !!home;
  const [showOnBoarding] = useState(() => !getFromStorage(LOCAL_STORAGE_DATA_KEY.TUTORIAL_SHOWN));

  const signedIn = routesOf(user);
  const signedOut = SIGNED_OUT_ROUTES.filter((route) => route !== 'Intro' || showOnBoarding);
  const isAtHome = isLogin && signedIn[0] === 'HomeTab';

  // After a sign-in, its code is on its way while the server is still asked for the babies.
  useEffect(() => {
    if (!home && getFromStorage(LOCAL_STORAGE_DATA_KEY.JWT_TOKEN)) loadSignedIn().then(setHome);
  }, [user]);

  // A whole new state, so that the browser's way back doesn't lead to the sign-in. The tabs wait for it: drawn before,
  // they would be drawn twice.
  const [isPlaced, setPlaced] = useState(isAtHome);
  useLayoutEffect(() => {
    const state = isAtHome && takeStartState();
    if (state) navigationRef.resetRoot(state);
    setPlaced(isAtHome);
  }, [isAtHome]);
  const Home = isAtHome && !isPlaced ? Nothing : home?.Tabs;

  return (
    <>
      <Stack.Navigator {...stack}>
        {(isLogin ? signedIn : signedOut).map((route) => (
          <Stack.Screen
            key={route}
            name={route}
            component={route === 'HomeTab' ? Home! : screenOf(route)}
            initialParams={
              route === 'EmailVerification'
                ? { email: user.email, loginForward: true, onBoarded: user.onBoarded }
                : undefined
            }
            getId={recordOf(route)}
            options={{ gestureEnabled: route !== 'ActivityUnits' }}
          />
        ))}
      </Stack.Navigator>
      {isLogin && <home.Companions />}
      {mayEnter && !home && (
        <View style={StyleSheet.absoluteFill}>
          <Loading />
        </View>
      )}
    </>
  );
}
