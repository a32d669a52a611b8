import { createNavigationContainerRef } from '@react-navigation/native';

declare global {
  namespace ReactNavigation {
    /** Messages and links open any screen with whatever they know, so each screen reads its own parameters. */
    interface RootParamList extends Record<string, any> {}
  }
}

/** For code outside the screens; inside them `useNavigation` finds the nearest screen of that name. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

/** Opens a screen from anywhere. Before the first screen stands, the request is dropped. */
export function navigate(routeName: string, params?: object) {
  if (navigationRef.isReady()) navigationRef.navigate(routeName, params);
}

/** Screens of the last tab's own stack: the details of activities, the community, the diet plan. */
export const navigateInMore = (screen: string, params?: object) => navigate('MoreStack', { screen, params });

export const getCurrentRouteName = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);
