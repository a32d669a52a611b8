import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType, PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { UnknownAction } from 'redux';
import { navigationRef } from './navigation';
import { createAppStore } from './store/createAppStore';

const Stack = createNativeStackNavigator();

/**
 * For tests: the app around what is tried, in the state that these actions leave it in. `render(<Card />, { wrapper })`
 * shows a part of a screen, and `{ wrapper: page }` what navigates or wants to know its route.
 */
export function onScreen(...actions: UnknownAction[]) {
  const store = createAppStore();
  for (const action of actions) store.dispatch(action);
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const page = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page">{() => children}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  return { store, wrapper, page };
}

/** Several screens by their routes, for tests that lead from one to another. It opens on the first. */
export const Screens = ({ of }: { of: Record<string, ComponentType<any>> }) => (
  <NavigationContainer ref={navigationRef}>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      {Object.entries(of).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  </NavigationContainer>
);
