import { ROUTE_NAMES } from '@/foundation/routes';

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
];

/** What a user has before there is a baby. */
export const ACCOUNT_ROUTES = [
  // notifications, account security
  ROUTE_NAMES.NOTIFICATION_SETTINGS,
  ROUTE_NAMES.NOTIFICATION_LIST,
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
  ROUTE_NAMES.CHOOSE_LANGUAGE,
  ROUTE_NAMES.REFER_A_FRIEND_SCREEN,
  ROUTE_NAMES.ACCOUNT_STORAGE,
  'HelpAndSupport',
  'SupportAndFeedBack',
  ROUTE_NAMES.HELPCENTERHOME,
  ROUTE_NAMES.FAQLIST,
  ROUTE_NAMES.FAQDETAILS,
  ROUTE_NAMES.SERVICEREQUEST,
  ROUTE_NAMES.SERVICEREQUESTDETAILS,
  ROUTE_NAMES.RAISEREQUEST,
];

/** Screens over the tabs. */
export const SIGNED_IN_ROUTES = [
  ...ACCOUNT_ROUTES,
  'More',
  // babies and their activities
  'BabyProfile',
  ROUTE_NAMES.BABY_LIST,
  'BabiesList',
  'BabyIdentificationCardScreen',
  'TimeLineInfoDetail',
  ROUTE_NAMES.TRACKING,
  ROUTE_NAMES.REORDER_ACTIVITY,
  ROUTE_NAMES.SEEALL_ACTIVITYLIST,
  ROUTE_NAMES.ACTIVITY_UNITES,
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
  ROUTE_NAMES.ADDSYMPTOMS,
  // medicines and vaccinations
  'Medicine',
  'AddMedicineDetails',
  'MedicineReview',
  'MedicationEditLog',
  ROUTE_NAMES.MEDICATION_DETAIL,
  'Vaccination',
  'RecordVaccination',
  'ScheduleNextCustomVaccinationDoseScreen',
  ROUTE_NAMES.ADDCUSTOMVACCINATION,
  ROUTE_NAMES.SELECT_VACCINATION_AGAINST,
  ROUTE_NAMES.SELECT_VACCINATION,
  // milestones and memories
  ROUTE_NAMES.MILESTONE_ADD_EDIT_SCREEN,
  ROUTE_NAMES.ADDCUSTOM_MILESTONE,
  'Memories',
  ROUTE_NAMES.MEMORIES_ADD_EDIT,
  'MemoryDetailScreen',
  'MemoryImageSlideShow',
  // calendar, events, routines
  ROUTE_NAMES.CALENDERHOME,
  ROUTE_NAMES.TODAYSREMINDERS,
  ROUTE_NAMES.BABY_SCHEDULE,
  ROUTE_NAMES.EDIT_BABY_SCHEDULE,
  ROUTE_NAMES.ADD_ACTIVITY_BABY_SCHEDULE,
  ROUTE_NAMES.EVENTS_HOME,
  ROUTE_NAMES.EVENTS_DETAILS,
  ROUTE_NAMES.EVENT_ADD_EDIT,
  // appointments, documents, family and health
  ROUTE_NAMES.APPOINTMENTS_HOME,
  ROUTE_NAMES.APPOINTMENTS_DETAILS,
  ROUTE_NAMES.APPOINTMENTS_ADD_EDIT,
  ROUTE_NAMES.APPOINTMENTS_DOCTORS_LIST,
  ROUTE_NAMES.APPOINTMENTS_DOCTORS_NEW,
  'NewDoctor',
  ROUTE_NAMES.APPOINTMENTS_ADDCLINIC,
  ROUTE_NAMES.DOCUMENTS,
  ROUTE_NAMES.DOCUMENTS_LIST,
  ROUTE_NAMES.ADD_DOCUMENT,
  ROUTE_NAMES.DOCUMENT_DETAIL,
  ROUTE_NAMES.ALLERGIES,
  ROUTE_NAMES.EMERGENCY_INFORMATION,
  ROUTE_NAMES.FAMILY_CAREGIVER,
  ROUTE_NAMES.PARENT_INFO,
  ROUTE_NAMES.MEDICAL_CONDITIONS,
  // consultations, the assistant, community
  ROUTE_NAMES.ASK_KIVO,
  ROUTE_NAMES.ASK_KIVO_HISTORY,
  ROUTE_NAMES.ASK_AN_EXPERRT_HOME,
  ROUTE_NAMES.QUESTION_LIST_SCREEN,
  ROUTE_NAMES.ASk_QUESTION_SCREEN,
  ROUTE_NAMES.EXPERT_RESPONSE,
  ROUTE_NAMES.FOLLOWER_FOLLOWING,
  ROUTE_NAMES.RECOMMEND_GROUPS,
  ROUTE_NAMES.COMMENT_LIST,
  ROUTE_NAMES.GROUPMEMBER_SEARCH,
  ROUTE_NAMES.USERPROFILE,
  ROUTE_NAMES.GROUP_PROFILE,
  ROUTE_NAMES.POST_DETAILS,
  ROUTE_NAMES.NEW_POST,
  ROUTE_NAMES.SEARCH_POST,
  // articles, guides, recipes, diet
  'ArticleDetail',
  ROUTE_NAMES.ARTICLE_LIST_SCREEN,
  ROUTE_NAMES.ARTICLE_HOME_SCREEN,
  ROUTE_NAMES.PARENTING_GUIDES,
  ROUTE_NAMES.PARENTING_GUIDES_DETAILS,
  ROUTE_NAMES.RECIPES,
  ROUTE_NAMES.RECIPE_SEARCH_LISTING,
  ROUTE_NAMES.RECIPE_DETAILS,
  ROUTE_NAMES.INGREDIENT_DETAILS,
  ROUTE_NAMES.RECIPE_STEPS,
  ROUTE_NAMES.DIET_INSIGHTS,
  ROUTE_NAMES.DIET_INGREDIENT_DETAILS,
  ROUTE_NAMES.SAVED_MEALS,
  ROUTE_NAMES.CONFIGURATION_SCREEN,
  ROUTE_NAMES.FOOD_ITEM_SCREEN,
  ROUTE_NAMES.SEARCH_FOOD_ITEM,
  // baby names and music
  ROUTE_NAMES.BABY_NAMES,
  ROUTE_NAMES.BABY_NAMES_LIST,
  ROUTE_NAMES.BABY_NAMES_DETAILS,
  ROUTE_NAMES.BABY_NAMES_TYPE,
  ROUTE_NAMES.BABY_NAMES_FAVOURITE,
  ROUTE_NAMES.MUSIC_LIBRARY,
  ROUTE_NAMES.DISCOVER_LIST,
  ROUTE_NAMES.TOP_SONGS_LIST,
  ROUTE_NAMES.PLAYLIST,
  ROUTE_NAMES.PLAYLIST_SONGS_List,
  ROUTE_NAMES.EDIT_PLAYLIST,
  ROUTE_NAMES.NOW_PLAYING,
  ROUTE_NAMES.FAVOURITE_LIST,
];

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
  ROUTE_NAMES.SYMPTOMSDETAIL,
  ROUTE_NAMES.ANALYTICS,
  ROUTE_NAMES.EVENTS_HOME,
  ROUTE_NAMES.COMMUNITY,
  ROUTE_NAMES.DIET_PLAN,
];

export const TAB_ROUTES = ['Home', 'MilestoneDetails', 'Calendar', 'Memories', 'MoreStack'];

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
