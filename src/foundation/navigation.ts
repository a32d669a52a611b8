import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { forgetPagesAbout } from '@/platform/links/address';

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

let isForced = false;
/** Whether the screens that are being closed are of no use any more: nothing in them is worth a question. */
export const mustClose = () => isForced;

function reset(routes: { name: string }[]) {
  isForced = true;
  navigationRef.resetRoot({ routes, index: routes.length - 1 });
  isForced = false;
}

/** Closes the screens that were opened for the record of that id. The others stay as they are. */
export function closeScreensOf(id: string) {
  forgetPagesAbout(id);
  const isAbout = (route: object) => JSON.stringify(route).includes(id);
  const routes: { name: string }[] = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  if (!routes.some(isAbout)) return;
  const [home, ...others] = routes;
  const kept = [isAbout(home!) ? { name: home!.name } : home!, ...others.filter((route) => !isAbout(route))];
  reset(kept);
}

/** Nothing stays open over the first screen, which begins anew. */
export function closeAllScreens() {
  const [home] = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  if (home) reset([{ name: home.name }]);
}

export const getCurrentRouteName = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

/** Whether the screen in front is this one, and for the record of that id. */
export function isOpenFor(name: RouteName, id?: string) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return route?.name === name && Object.values(route.params ?? {}).includes(id);
}
