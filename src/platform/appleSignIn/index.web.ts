import type { AppleSignIn } from './types';

export const appleSignIn: AppleSignIn = { isSupported: false, signIn: async () => undefined };
