import type { User } from '@contract/account';
import { screen, screenAtOnce } from '@/components/screen';
import SplashScreen from './SplashScreen';

const welcome = () => import('./WelcomeScreen');
const login = screen<{ email?: string }>(() => import('./LoginScreen'));
const otp = screen<OtpParams>(() => import('./OtpScreen'));

interface OtpParams {
  email?: string;
  /** A new user proves the address; otherwise the code leads to a new password, and was sent by the screen before. */
  loginForward?: boolean;
}

interface ChangePasswordParams {
  /** The sign-in just made asks for a new password: the old one proves who is there. */
  forceUpdatePassword?: boolean;
  userData?: User;
  /** Otherwise what a code by e-mail was exchanged for. */
  tokenVal?: string;
  email?: string;
}

export const screens = {
  DynamicSplash: screenAtOnce(SplashScreen),
  Landing: screen(async () => ({ default: (await welcome()).LandingScreen })),
  SocialSignUp: screen(async () => ({ default: (await welcome()).SocialSignUpScreen })),
  Login: login,
  AuthoriseLogin: login,
  SignUp: screen<{ email?: string; firstName?: string }>(() => import('./SignUpScreen')),
  Otp: otp,
  EmailVerification: otp,
  Forgot: screen<{ email?: string }>(() => import('./ForgotPasswordScreen')),
  ChangePassword: screen<ChangePasswordParams>(() => import('./ChangePasswordScreen')),
  /** With an access token of the session that has just proved whose account it is. */
  DeleteAccountInfo: screen<{ accountInfo: User; token: string }>(() => import('./DeleteAccountInfoScreen')),
};
