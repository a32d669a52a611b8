import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { Platform } from 'react-native';
import { ModalState, UserState } from '@/foundation/contexts';
import { navigationRef } from '@/foundation/navigation';
import { useLanguage } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { AppStack } from './AppStack';
import { linking } from './linking';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.pageBackground } };

/** Everything that belongs to the running app and to no screen. */
export function MainContainer() {
  const language = useLanguage();
  return (
    <UserState>
      <ModalState>
        <NavigationContainer
          ref={navigationRef}
          theme={theme}
          linking={Platform.OS === 'web' ? linking : undefined}
          documentTitle={{ formatter: () => 'Wrenfold' }}
        >
          <AppStack key={language} />
        </NavigationContainer>
      </ModalState>
    </UserState>
  );
}
