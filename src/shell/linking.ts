import type { Id } from '@contract/types';
import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
  type PathConfigMap,
} from '@react-navigation/native';
import { emptyAtSignOut } from '@/foundation/api';
import { navigationRef, type RouteName } from '@/foundation/navigation';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY } from '@/foundation/storage';
import { pageAddress, tabStorage } from '@/platform/links/address';
import { ACCOUNT_ROUTES, MORE_ROUTES, SIGNED_IN_ROUTES, SIGNED_OUT_ROUTES, TAB_ROUTES } from './routes';

const START = 'DynamicSplash';
const HOME = '/';

const addressOf = (route: string) =>
  route
    .replace(/([a-z])([A-Z])/g, '$1-$2')
    .replace(/_/g, '-')
    .toLowerCase();

const addresses = (routes: readonly string[], address: (route: string) => string) =>
  Object.fromEntries(routes.map((route) => [route, address(route)]));

const inMoreTab = (route: string) => (route === 'More' ? 'more' : `more-${addressOf(route)}`);
/** Some screens open in a tab as well as over the tabs. */
const overTabs = (route: string) =>
  ['More', 'Memories'].includes(route) ? `all-${addressOf(route)}` : addressOf(route);

const config: { initialRouteName: RouteName; screens: PathConfigMap<object> } = {
  initialRouteName: 'HomeTab',
  screens: {
    ...addresses([...SIGNED_OUT_ROUTES, 'EmailVerification', 'OnBoarding', ...SIGNED_IN_ROUTES], overTabs),
    HomeTab: {
      screens: {
        ...addresses(TAB_ROUTES, addressOf),
        Home: '',
        MoreStack: { initialRouteName: 'More', screens: addresses(MORE_ROUTES, inMoreTab) },
      },
    },
  },
};

// Addresses show which record is open. Everything else that a screen was given stays in this tab: addresses end up in
// the history and in the logs of servers.

const SHOWN = /^(id|slug|\w+Id)$/;
/** Secrets, and who has just proved to own the account. */
const NEVER_KEPT = /password|otp|token|accountInfo/i;

function keepParams(address: string, params: object) {
  try {
    tabStorage.setItem(
      address,
      JSON.stringify(params, (key, value) => (NEVER_KEPT.test(key) ? undefined : value)),
    );
  } catch {
    // a full store, or a value that can't be written: a reload shows the screen without it
  }
}

emptyAtSignOut(() => tabStorage.clear());

function addressOfState(state: NavigationState | PartialState<NavigationState>): string {
  const focused = findFocusedRoute(state);
  if (focused?.name === START) {
    startAddress ??= HOME;
    return startAddress;
  }
  const [path = '/'] = getPathFromState(state, config).split('?');
  const { screen: _, params: __, ...params } = (focused?.params ?? {}) as Record<string, unknown>;
  const shown = Object.entries(params).filter(
    ([name, value]) => SHOWN.test(name) && typeof value === 'string' && value,
  );
  const address = shown.length ? `${path}?${new URLSearchParams(shown as [string, string][])}` : path;
  keepParams(address, params); // also none: those of an earlier visit may be another baby's
  return address;
}

function stateOfAddress(address: string) {
  const state = getStateFromPath(address, config);
  const focused = state && findFocusedRoute(state);
  const kept = tabStorage.getItem(address);
  if (focused && kept) Object.assign(focused, { params: JSON.parse(kept) });
  return state;
}

let startAddress: string | undefined = pageAddress();

/** Where the page stood when it was loaded, asked for once the user is known. */
export function takeStartState() {
  if (!startAddress) return undefined;
  const asked = stateOfAddress(startAddress);
  const isOpen = hasBaby() || ACCOUNT_ROUTES.some((route) => route === (asked && findFocusedRoute(asked)?.name));
  startAddress = undefined;
  return asked && isOpen ? asked : stateOfAddress(HOME);
}

/** The home screen asks for the first baby. */
const hasBaby = () => !!getFromStorage<{ id?: Id }>(KEY.BABY_DETAILS)?.id;

/** The code comes by mail, and phones forget pages that aren't in front: who is signing in finds their page again. */
const SIGNING_IN = ['Login', 'SignUp', 'Forgot'];
/** These are nothing without what they were given. */
const GOING_ON = ['Otp', 'ChangePassword', 'CommonWebView'];

function stateBeforeSignIn(address: string) {
  if (getFromStorage(KEY.JWT_TOKEN) || !getFromStorage(KEY.TUTORIAL_SHOWN)) return undefined;
  const state = stateOfAddress(address);
  const { name, params } = (state && findFocusedRoute(state)) ?? { name: '' };
  if (!SIGNING_IN.includes(name) && !(params && GOING_ON.includes(name))) return undefined;
  startAddress = undefined;
  return { index: 1, routes: [{ name: START }, { name, params }] };
}

/** After a reload the browser knows the pages before it by their addresses alone. */
function stateOfPageBefore(address: string) {
  const state = stateOfAddress(address);
  const isSignedIn = navigationRef.getRootState()?.routeNames.includes('HomeTab');
  if (!state || isSignedIn) return state;
  const routes = state.routes.filter(({ name }) => name !== 'HomeTab' && name !== 'Landing');
  return { routes: [{ name: 'Landing' }, ...routes] };
}

export const linking: LinkingOptions<ReactNavigation.RootParamList> = {
  prefixes: [],
  config,
  getPathFromState: addressOfState,
  // Every start begins with the question who is there.
  getStateFromPath: (address) => (navigationRef.isReady() ? stateOfPageBefore(address) : stateBeforeSignIn(address)),
};
