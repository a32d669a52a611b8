import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { use, useEffect, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { isLoginSelector, userSelector } from '@/foundation/app/selectors';
import { UserContext } from '@/foundation/contexts';
import { navigationRef } from '@/foundation/navigation';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { takeStartState } from './linking';
import { firstRoutes, SIGNED_IN_ROUTES, SIGNED_OUT_ROUTES } from './routes';
import { stack } from './ScreenFrame';
import { screenOf } from './screens';

const Stack = createNativeStackNavigator();

let signedInParts: Promise<typeof import('./SignedIn')> | undefined;
const loadSignedIn = () => {
  signedInParts ??= import('./SignedIn');
  return signedInParts;
};

/** All screens: one set before the sign-in and one after it. Entries of both sets survive the change. */
export function AppStack() {
  const isLogin = useSelector(isLoginSelector);
  const home = isLogin ? use(loadSignedIn()) : undefined;
  const user = useSelector(userSelector);
  const { userRole } = use(UserContext);
  const [showOnBoarding] = useState(() => !getFromStorage(LOCAL_STORAGE_DATA_KEY.TUTORIAL_SHOWN));

  const signedIn = [...firstRoutes(user, userRole === 'doctor'), ...SIGNED_IN_ROUTES];
  const signedOut = SIGNED_OUT_ROUTES.filter((route) => route !== 'Intro' || showOnBoarding);
  const startsAtHome = isLogin && signedIn[0] === 'HomeTab';

  // On their way while the server is still asked for the user and the babies.
  useEffect(() => {
    if (getFromStorage(LOCAL_STORAGE_DATA_KEY.JWT_TOKEN)) loadSignedIn();
  }, [user]);

  // A whole new state, so that the browser's way back doesn't lead to the sign-in.
  useLayoutEffect(() => {
    const state = startsAtHome && takeStartState();
    if (state) navigationRef.resetRoot(state);
  }, [startsAtHome]);

  return (
    <>
      <Stack.Navigator {...stack}>
        {(isLogin ? signedIn : signedOut).map((route) => (
          <Stack.Screen
            key={route}
            name={route}
            component={route === 'HomeTab' ? home!.Tabs : screenOf(route)}
            initialParams={
              route === 'EmailVerification'
                ? { email: user.email, loginForward: true, onBoarded: user.onBoarded }
                : undefined
            }
            options={{ gestureEnabled: route !== 'ActivityUnits' }}
          />
        ))}
      </Stack.Navigator>
      {home && <home.Companions />}
    </>
  );
}
