import type { ParamsOf } from '@/components/screen';
import { screens } from './screens';

/** Where the app starts, and what leads to the sign-in. */
const ENTRANCE = ['DynamicSplash', 'Intro', 'Login', 'Landing', 'SignUp', 'SocialSignUp', 'Forgot'] as const;

/** They stay open when somebody signs in or out, and are nothing without what they were given. */
export const LASTING = ['CommonWebView', 'Otp', 'ChangePassword'] as const;

export const SIGNED_OUT_ROUTES = [...ENTRANCE, ...LASTING] as const;

const FIRST_ROUTES = ['EmailVerification', 'OnBoarding', 'HomeTab'] as const;

/** What a user has before there is a baby. */
export const ACCOUNT_ROUTES = [
  ...LASTING,
  // notifications, account security
  'Notification_settings',
  'Notification_list',
  'DeleteAccountInfo',
  'AuthoriseLogin',
  'NewBaby',
  // settings and help
  'Profile',
  'EditProfile',
  'DefaultUnits',
  'ChooseLanguage',
  'ReferAFriendScreen',
  'AccountStorageScreen',
  'HelpAndSupport',
  'SupportAndFeedBack',
  'HelpCenterHome',
  'FaqList',
  'FaqDetails',
  'ServiceRequest',
  'ServiceRequestDetails',
  'RaiseRequest',
  'EXPERT_RESPONSE',
] as const;

/** The stack in the last tab; the first is the menu it opens on. */
export const MORE_ROUTES = [
  'More',
  'GrowthDetails',
  'TeethingDetails',
  'OthersActivityDetails',
  'DiaperChangeDetails',
  'TemperatureDetails',
  'PumpingDetail',
  'SleepDetail',
  'FeedingDetail',
  'MilestoneDetails',
  'MedicineDetails',
  'Appointments',
  'CommonWebView',
  'Vaccination',
  'SymptomsDetail',
  'Analytics',
  'EVENTS_HOME',
  'Community',
  'Diet_Plan',
] as const;

export const TAB_ROUTES = ['Home', 'MilestoneDetails', 'Calendar', 'Memories', 'MoreStack'] as const;

const BELOW: string[] = [...ENTRANCE, ...FIRST_ROUTES, 'Home', 'MoreStack'];

/** Screens over all others, from where the way back leads to where one came from. Every new screen is one of them. */
export const SIGNED_IN_ROUTES = [
  ...new Set([...ACCOUNT_ROUTES, ...MORE_ROUTES, ...TAB_ROUTES, ...Object.keys(screens)]),
].filter((route) => !BELOW.includes(route));

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ParamsOf<typeof screens> {
      HomeTab: { screen: 'Home' } | undefined;
    }
  }
}

interface Progress {
  emailVerified?: boolean;
  onBoarded?: boolean;
}

/** Where a signed-in user begins: with the first of these. */
export function firstRoutes({ emailVerified, onBoarded }: Progress, isDoctor: boolean): string[] {
  return [
    ...(emailVerified ? [] : ['EmailVerification']),
    ...(onBoarded || isDoctor ? [] : ['OnBoarding']),
    'HomeTab',
    ...(onBoarded ? ['OnBoarding'] : []),
  ];
}
