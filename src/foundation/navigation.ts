import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';
import { forgetPagesAbout } from '@/platform/links/address';
import { uuid } from './uuid';

/** The parameters of every route, by its name. Features say them beside their screens. */
type Routes = ReactNavigation.RootParamList;
export type RouteName = keyof Routes;

export type ParamsOfRoute<Name extends RouteName> = Routes[Name];
/** The rest of a call after the name, for those who hand it on. */
export type Given<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

/** For code outside the screens; inside them `useStack` finds the nearest screen of that name. */
export const navigationRef = createNavigationContainerRef<Routes>();

/** Opens a screen from anywhere. Before the first screen stands, the request is dropped. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Given<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

/** Over whatever is open, also another page of its kind. */
export function openAnew(name: RouteName, params?: object) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

let isForced = false;
/** Whether the screens that are being closed are of no use any more: nothing in them is worth a question. */
export const mustClose = () => isForced;

type Open = NavigationState['routes'][number];

/** The others stay as they are. The first screen is never closed: it begins anew. */
function closeThose(isOver: (route: Open) => boolean) {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!state?.routes.some(isOver)) return;
  const [home, ...others] = state.routes as [Open, ...Open[]];
  const first = isOver(home) ? { name: home.name, key: uuid() } : home;
  const routes = [first, ...others.filter((route) => !isOver(route))];
  isForced = true;
  // It remains the same stack, so a browser's way back loses the closed pages too.
  navigationRef.resetRoot({ ...state, routes, index: routes.length - 1 });
  isForced = false;
}

/** Closes the screens that were opened for the record of that id. */
export function closeScreensOf(id: string) {
  forgetPagesAbout(id);
  closeThose((route) => JSON.stringify(route).includes(id));
}

/** Closes the steps of something that is done, whichever of them is in front. */
export const closeSteps = (steps: readonly RouteName[]) =>
  closeThose(({ name }) => steps.some((step) => step === name));

export const closeAllScreens = () => closeThose(() => true);

export const getCurrentRouteName = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

/** Whether the screen in front is this one, and for the record of that id. */
export function isOpenFor(name: RouteName, id?: string) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return route?.name === name && Object.values(route.params ?? {}).includes(id);
}
