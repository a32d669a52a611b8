import { lazy } from 'react';
import SplashScreen from './SplashScreen';

const welcome = () => import('./WelcomeScreen');

export const screens = {
  DynamicSplash: SplashScreen,
  Landing: lazy(async () => ({ default: (await welcome()).LandingScreen })),
  SocialSignUp: lazy(async () => ({ default: (await welcome()).SocialSignUpScreen })),
  Login: lazy(() => import('./LoginScreen')),
  SignUp: lazy(() => import('./SignUpScreen')),
  Otp: lazy(() => import('./OtpScreen')),
  Forgot: lazy(() => import('./ForgotPasswordScreen')),
  ChangePassword: lazy(() => import('./ChangePasswordScreen')),
  DeleteAccountInfo: lazy(() => import('./DeleteAccountInfoScreen')),
};
