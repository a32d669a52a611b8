import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { Platform } from 'react-native';
import type { AppleSignIn } from './types';

const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];

export const appleSignIn: AppleSignIn = {
  isSupported: Platform.OS === 'ios',
  async signIn() {
    const account = await signInAsync({ requestedScopes }).catch(() => undefined);
    return (
      account && {
        firstName: account.fullName?.givenName ?? null,
        lastName: account.fullName?.familyName ?? null,
        email: account.email,
        id_token: account.identityToken,
        code: account.authorizationCode,
        imageUrl: '',
      }
    );
  },
};
