import type { ParamsOf } from '@/components/screen';
import { screens } from './screens';

/** Screens before the sign-in; the first is where the app starts. */
export const SIGNED_OUT_ROUTES = [
  'DynamicSplash',
  'Intro',
  'Login',
  'Landing',
  'SignUp',
  'SocialSignUp',
  'Forgot',
  'ChangePassword',
  'Otp',
  'CommonWebView',
] as const;

const FIRST_ROUTES = ['EmailVerification', 'OnBoarding', 'HomeTab'] as const;

/** What a user has before there is a baby. */
export const ACCOUNT_ROUTES = [
  // notifications, account security
  'Notification_settings',
  'Notification_list',
  'CommonWebView',
  'Otp',
  'ChangePassword',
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
] as const;

/** The names by which messages and links open screens over the tabs. */
const KNOWN_ROUTES = [
  'More',
  // babies and their activities
  'BabyProfile',
  'BabyList',
  'BabiesList',
  'BabyIdentificationCardScreen',
  'TimeLineInfoDetail',
  'Tracking',
  'Reorder_activity',
  'SeeAllActivityList',
  'ActivityUnits',
  'BabyDetails',
  'Feeding',
  'Pumping',
  'Sleep',
  'DiaperChange',
  'OthersActivity',
  'Growth',
  'Teething',
  'TeethingInformation',
  'Temperature',
  'AddSymptoms',
  // medicines and vaccinations
  'Medicine',
  'AddMedicineDetails',
  'MedicineReview',
  'MedicationEditLog',
  'MedicationDetail',
  'Vaccination',
  'RecordVaccination',
  'ScheduleNextCustomVaccinationDoseScreen',
  'AddCustomVaccination',
  'SelectedVaccinationAgainstScreen',
  'SelectedVaccinationScreen',
  // milestones and memories
  'MilestoneDetailsEdit',
  'AddCustomMilestone',
  'Memories',
  'Memories_Add_Edit',
  'MemoryDetailScreen',
  'MemoryImageSlideShow',
  // calendar, events, routines
  'Calender',
  'TodaysReminders',
  'Baby_Schedule',
  'Edit_Baby_Schedule',
  'Add_Activity_Baby_Schedule',
  'EVENTS_HOME',
  'EVENTS_DETAILS',
  'EVENT_ADD_EDIT',
  // appointments, documents, family and health
  'APPOINTMENTS_HOME',
  'APPOINTMENTS_DETAILS',
  'APPOINTMENTS_ADD_EDIT',
  'APPOINTMENTS_DOCTORS_LIST',
  'APPOINTMENTS_DOCTORS_NEW',
  'NewDoctor',
  'APPOINTMENTS_ADDCLINIC',
  'Documents',
  'DocumentsList',
  'Add_Document',
  'DocumentDetail',
  'Allergies',
  'EmergencyInformation',
  'FamilyCareGiver',
  'ParentInfo',
  'MedicalRecord',
  // consultations, the assistant, community
  'AskKivo',
  'AskKivoHistory',
  'Ask_an_Expert_Home',
  'QuestionsList',
  'Ask_Questions',
  'EXPERT_RESPONSE',
  'Follower_Following',
  'Recommend_groups',
  'comment_list',
  'GroupMemberSearch',
  'user_profile',
  'Group_profile',
  'Post_details',
  'New_post',
  'SearchPost',
  // articles, guides, recipes, diet
  'ArticleDetail',
  'ArticleListScreen',
  'ArticleHomeScreen',
  'Parenting_Guides',
  'Parenting_Guides_Detail',
  'Recipes',
  'RecipeSearchListing',
  'RecipeDetails',
  'IngredientDetails',
  'RecipeSteps',
  'Diet_Insights',
  'Diet_Ingredient_Details',
  'Saved_Meals',
  'Configuration',
  'Food_Item_Screen',
  'Search_Food_Item',
  // baby names and music
  'BABY_NAMES',
  'BABY_NAMES_LIST',
  'BABY_NAMES_DETAILS',
  'BABY_NAMES_TYPE',
  'BABY_NAMES_FAVOURITE',
  'Music_Library',
  'Discover_list',
  'Top_Songs_list',
  'Playlist',
  'Playlist_Songs_List',
  'Edit_Playlist',
  'Now_Playing',
  'Favourite_list',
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

const elsewhere = new Set<string>([...SIGNED_OUT_ROUTES, ...FIRST_ROUTES, ...TAB_ROUTES, ...MORE_ROUTES]);

/** Screens over the tabs: where every screen goes that has no other place. */
export const SIGNED_IN_ROUTES = [
  ...new Set([...ACCOUNT_ROUTES, ...KNOWN_ROUTES, ...Object.keys(screens).filter((route) => !elsewhere.has(route))]),
];

type Listed =
  typeof SIGNED_OUT_ROUTES | typeof ACCOUNT_ROUTES | typeof KNOWN_ROUTES | typeof MORE_ROUTES | typeof TAB_ROUTES;
type Built = keyof typeof screens | 'MoreStack';
/** Their callers say what they know, until there is a screen that says what it needs. */
type StillToCome = Record<Exclude<Listed[number], Built>, any>;

interface Navigators {
  HomeTab: { screen: Exclude<(typeof TAB_ROUTES)[number], 'MoreStack'> } | undefined;
  MoreStack: { screen: (typeof MORE_ROUTES)[number]; params?: object } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ParamsOf<typeof screens>, StillToCome, Navigators {}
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
