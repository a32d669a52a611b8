import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import type { Biometrics } from './types';

export const biometrics: Biometrics = {
  async sensor() {
    if (!(await isEnrolledAsync())) return undefined;
    const kinds = await supportedAuthenticationTypesAsync();
    return kinds.includes(AuthenticationType.FINGERPRINT) ? 'finger' : 'face';
  },
  async prompt(message, cancel, { orPin = false } = {}) {
    const { success } = await authenticateAsync({
      promptMessage: message,
      cancelLabel: cancel,
      disableDeviceFallback: !orPin,
    });
    return success;
  },
};
