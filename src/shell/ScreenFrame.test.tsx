import type { Baby } from '@contract/babies';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigate, navigationRef } from '@/foundation/navigation';
import { stack } from './ScreenFrame';

const Stack = createNativeStackNavigator();
const Page = () => null;
const [mia, leo] = [{ id: 'mia' } as Baby, { id: 'leo' } as Baby];

/** The pages that lie over each other, with their babies. */
const open = () =>
  navigationRef
    .getRootState()!
    .routes.map(({ name, params }) => [name, (params as { babyDetails?: Baby })?.babyDetails?.id]);

test('the medicines of one twin never take the place of those of the other', async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator {...stack}>
        <Stack.Screen name="HomeTab" component={Page} />
        <Stack.Screen name="MedicineDetails" component={Page} />
        <Stack.Screen name="MedicationEditLog" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const go = (...[name, params]: Parameters<typeof navigate<'MedicineDetails' | 'MedicationEditLog'>>) =>
    act(async () => navigate(name, params));
  await go('MedicineDetails', { babyDetails: mia });
  await go('MedicationEditLog', { babyDetails: mia });
  await go('MedicineDetails', { babyDetails: leo });
  await go('MedicationEditLog', { babyDetails: leo });
  const ofMia = [
    ['HomeTab', undefined],
    ['MedicineDetails', 'mia'],
    ['MedicationEditLog', 'mia'],
  ];
  expect(open()).toEqual([...ofMia, ['MedicineDetails', 'leo'], ['MedicationEditLog', 'leo']]);
  await go('MedicineDetails', { babyDetails: leo });
  expect(open()).toEqual([...ofMia, ['MedicineDetails', 'leo']]);
});
