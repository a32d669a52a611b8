import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';

const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };

export const LOCAL_STORAGE_DATA_KEY = {
  // the session
  ...named('JWT_TOKEN', 'REFRESH_TOKEN', 'REMEMBER_ME', 'IS_BIOMETRIC_ENABLE', 'USER_ID', 'ERROR_STATUS_CODE'),
  // the app
  ...named('LANGUAGE_CODE', 'TUTORIAL_SHOWN', 'RESTART_PROPMT_SHOWN', 'APP_UPDATE_MODAL_INFO', 'IN_APP_REVIEW'),
  ...named('PERMISSION_FILE', 'PERMISSION_CAMERA', 'TOUR_KEY', 'FIRST_TIME_REVIEW_INFO', 'FIRST_TIME_ACTIVITY_LOG'),
  FCM_TOKEN: 'fcmToken',
  GALLERY_OPENED: 'galleryOpened',
  // babies and their timers
  ...named('BABY_DETAILS', 'BABY_LIST_DETAILS', 'CONFIGURE_BABY_ACTIVITY', 'ACTIVITY_REMINDER_INFO'),
  ...named('TIMER_DATA', 'NURSING_TIMER_DATA', 'PUMPING_TIMER_DATA', 'OTHER_TIMER_DATA'),
  // what was looked at and searched for
  ...named('RECENT_MEDICINE_SEARCH', 'RECENT_ALLERGIC_SEARCH', 'RECENT_MEDICAL_CONDITION_SEARCH'),
  ...named('RECIPES_DATA', 'DIET_RECENT_DATA', 'SELECTED_CITY', 'USER_SEARCHED_CITIES', 'CALENDER_EVENTS'),
  ...named('ASK_WFD_QUESTION_ANSWER_LIST', 'IS_SHOW_ASK_WFD_BANNER', 'LOCAL_FAVOURITE_LIST'),
  BABY_NAME_META_INFO: 'baby_name_meta_info',
  // introductions already seen
  ...named('DIAPER_INTRO_SHOWN', 'FEEDING_INTRO_SHOWN', 'GROWTH_INTRO_SHOWN', 'SLEEP_INTRO_SHOWN'),
  ...named('TEMPERATURE_INTRO_SHOWN', 'PUMPING_INTRO_SHOWN', 'MEDICINE_INTRO_SHOWN', 'VACCINATION_INTRO_SHOWN'),
  ...named('ROUTINE_INTRO_SHOWN', 'ASK_EXPERT_INTRO_SHOWN', 'MILESTONE_INTRO_SHOWN', 'SYMPTOMS_INTRO_SHOWN'),
  ...named('TEETHING_INTRO_SHOWN', 'OTHER_ACTIVITIES_INTRO_SHOWN'),
  // reserved
  ...named('USER_INFO', 'SAFEAREVIEW_COLOR', 'NOTIFICATION_PAYLOAD', 'ARTICLE_BOOK_MARK', 'PROFILE_IN_APP_REVIEW'),
  ...named('SHOW_DAILY_POPUP_INFO'),
  PENDING_DEEPLINK: 'PENDING_DEEP_LINK',
  USER_LANGUAGE: 'user-language',
} as const;

const SECRETS: string[] = [LOCAL_STORAGE_DATA_KEY.JWT_TOKEN, LOCAL_STORAGE_DATA_KEY.REFRESH_TOKEN];
const storeOf = (key: string) => (SECRETS.includes(key) ? secureStorage : storage);

/** The value stored under the key; null when there is none, or none that can be read. */
export function getFromStorage<Value = any>(key: string): Value | null {
  const text = storeOf(key).getItem(key);
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export function saveToStorage(key: string, value: unknown) {
  const text = JSON.stringify(value);
  if (text === undefined) removeFromStorage(key);
  else storeOf(key).setItem(key, text);
}

export function removeFromStorage(key: string) {
  storeOf(key).removeItem(key);
}
