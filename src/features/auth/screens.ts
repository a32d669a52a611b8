import { onDemand } from '@/components/onDemand';
import SplashScreen from './SplashScreen';

const welcome = () => import('./WelcomeScreen');

export const screens = {
  DynamicSplash: SplashScreen,
  Landing: onDemand(async () => ({ default: (await welcome()).LandingScreen })),
  SocialSignUp: onDemand(async () => ({ default: (await welcome()).SocialSignUpScreen })),
  Login: onDemand(() => import('./LoginScreen')),
  SignUp: onDemand(() => import('./SignUpScreen')),
  Otp: onDemand(() => import('./OtpScreen')),
  Forgot: onDemand(() => import('./ForgotPasswordScreen')),
  ChangePassword: onDemand(() => import('./ChangePasswordScreen')),
  DeleteAccountInfo: onDemand(() => import('./DeleteAccountInfoScreen')),
};
