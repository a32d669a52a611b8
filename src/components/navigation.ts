import {
  NavigationContext,
  NavigationRouteContext,
  useFocusEffect,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import {
  type EffectCallback,
  useCallback,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import type { ParamsOfRoute, RouteName } from '@/foundation/navigation';
import { onBackKey } from '@/platform/back';
import { holdBack } from '@/platform/history';

type Navigation = NativeStackNavigationProp<{ [Name in RouteName]: ParamsOfRoute<Name> }>;

/** The navigation of a screen, with all that a stack can do: `replace`, `popTo`. */
export const useStack = () => useNavigation<Navigation>();

/** Closes the page once an answer has come, unless the parent was faster: the page before would go too. */
export function useClosing() {
  const navigation = useStack();
  return () => {
    if (navigation.isFocused()) navigation.goBack();
  };
}

/** What the screen was given. A page that was opened by its address may lack what openers have to give. */
export const useParams = <Name extends RouteName>() =>
  (useRoute().params ?? {}) as Partial<NonNullable<ParamsOfRoute<Name>>>;

/** The navigation of the screen around a component, if there is one: dialogs of the app itself stand outside. */
export const useNavigationAround = () => useContext(NavigationContext) as Navigation | undefined;

/** Whether the screen around is the one in front. What stands outside of all screens always is. */
export function useIsInFront() {
  const navigation = useNavigationAround();
  const watch = useCallback(
    (tell: () => void) => {
      const stops = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, tell));
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(watch, () => navigation?.isFocused() !== false);
}

export const useRouteAround = () => useContext(NavigationRouteContext)?.name;

/** What somebody has chosen on the page: `useState` that outlasts a reload of the browser. */
export function useChosen<Value>(name: string, first: Value | (() => Value)) {
  const navigation = useNavigationAround();
  const param = `chosen ${name}`;
  const chosen = (useContext(NavigationRouteContext)?.params ?? {}) as Record<string, Value>;
  const [value, setValue] = useState(param in chosen ? () => chosen[param]! : first);
  function choose(next: Value) {
    setValue(() => next);
    navigation?.setParams({ [param]: next });
  }
  return [value, choose] as const;
}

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

/** Back leads to the step before, by the phone's key and in the browser. The first step has none. */
export function useBackToStep(goBack?: () => void) {
  const navigation = useNavigationAround();
  const onBack = useEffectEvent(() => goBack?.());
  const hasOneBefore = !!goBack;
  useEffect(
    () => (hasOneBefore ? holdBack(onBack, () => navigation?.isFocused() !== false) : undefined),
    [hasOneBefore, navigation],
  );
  useBackKey(() => goBack?.());
}
