import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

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

export const getCurrentRouteName = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);
