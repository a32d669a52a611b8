import { NavigationContext, NavigationRouteContext, useFocusEffect, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type EffectCallback, useCallback, useContext, useEffect, useRef } from 'react';
import { onBackKey } from '@/platform/back';

interface Navigation {
  navigate: (route: string, params?: object) => void;
  goBack: () => void;
  canGoBack: () => boolean;
  isFocused: () => boolean;
}

/** The navigation of a screen, with all that a stack can do: `replace`, `popTo`. */
export const useStack = () => useNavigation<NativeStackNavigationProp<ReactNavigation.RootParamList>>();

/** The navigation of the screen around a component, if there is one: dialogs of the app itself stand outside. */
export const useNavigationAround = () => useContext(NavigationContext) as Navigation | undefined;

export const useRouteAround = () => useContext(NavigationRouteContext)?.name;

/** Runs whenever the screen comes to the front; what it answers runs when the screen leaves it. */
export function useInFront(run: EffectCallback) {
  const latest = useRef(run);
  useEffect(() => {
    latest.current = run;
  });
  useFocusEffect(useCallback(() => latest.current(), []));
}

/** Answers the phone's back key while its screen is the one in front. */
export function useBackKey(answer: () => void) {
  const navigation = useNavigationAround();
  const latest = useRef(answer); // an effect event would keep the first answer: the header is inside `memo`
  useEffect(() => {
    latest.current = answer;
  });
  useEffect(
    () =>
      onBackKey(() => {
        if (navigation && !navigation.isFocused()) return false;
        latest.current();
        return true;
      }),
    [navigation],
  );
}
