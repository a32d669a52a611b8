import type { TrackedActivity } from '@contract/activities';
import type { Id, Iso, UserId } from '@contract/types';
import { pushToken } from '@/platform/push/token';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { named } from './named';

export const LOCAL_STORAGE_DATA_KEY = {
  // the session
  ...named('JWT_TOKEN', 'REFRESH_TOKEN', 'IS_BIOMETRIC_ENABLE'),
  ...named('USER_INFO', 'ERROR_STATUS_CODE', 'FIRST_RUN_ANSWERS'),
  // the app
  ...named('LANGUAGE_CODE', 'TUTORIAL_SHOWN', 'WAITING_ACTION'),
  ...named('PERMISSION_FILE', 'PERMISSION_CAMERA', 'FIRST_TIME_REVIEW_INFO', 'FIRST_TIME_ACTIVITY_LOG'),
  FCM_TOKEN: 'fcmToken',
  // babies and their timers
  ...named('BABY_DETAILS', 'LAST_BABY', 'CONFIGURE_BABY_ACTIVITY', 'ACTIVITY_REMINDER_INFO', 'ANSWERS'),
  ...named('TIMER_DATA', 'NURSING_TIMER_DATA', 'PUMPING_TIMER_DATA', 'OTHER_TIMER_DATA', 'LOG_DRAFT'),
  // what was looked at and searched for
  ...named('RECENT_ALLERGIC_SEARCH', 'RECIPES_DATA', 'DIET_RECENT_DATA', 'SELECTED_CITY', 'USER_SEARCHED_CITIES'),
  ...named('CALENDER_EVENTS', 'VISIT_NOTES'),
  ...named('ASK_WFD_QUESTION_ANSWER_LIST', 'IS_SHOW_ASK_WFD_BANNER'),
  // introductions already seen
  ...named('DIAPER_INTRO_SHOWN', 'FEEDING_INTRO_SHOWN', 'GROWTH_INTRO_SHOWN', 'SLEEP_INTRO_SHOWN'),
  ...named('TEMPERATURE_INTRO_SHOWN', 'PUMPING_INTRO_SHOWN', 'MEDICINE_INTRO_SHOWN', 'VACCINATION_INTRO_SHOWN'),
  ...named('ROUTINE_INTRO_SHOWN', 'ASK_EXPERT_INTRO_SHOWN', 'MILESTONE_INTRO_SHOWN', 'SYMPTOMS_INTRO_SHOWN'),
  ...named('TEETHING_INTRO_SHOWN', 'OTHER_ACTIVITIES_INTRO_SHOWN'),
} as const;

const KEY = LOCAL_STORAGE_DATA_KEY;

const SECRETS: string[] = [KEY.JWT_TOKEN, KEY.REFRESH_TOKEN];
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

/** A full device is no reason for anything to fail: what the server can tell again makes room for the rest. */
export function saveToStorage(key: string, value: unknown) {
  const text = JSON.stringify(value);
  if (text === undefined) return removeFromStorage(key);
  const isKept = () => {
    try {
      storeOf(key).setItem(key, text);
      return true;
    } catch {
      return false;
    }
  };
  if (isKept() || key === KEY.ANSWERS) return;
  removeFromStorage(KEY.ANSWERS);
  isKept();
}

export function removeFromStorage(key: string) {
  storeOf(key).removeItem(key);
}

// Lists and records kept under one key

const listUnder = <Item = any>(key: string) => getFromStorage<Item[]>(key) ?? [];

function keep<Value>(key: string, value: Value): Value {
  saveToStorage(key, value);
  return value;
}

/** Merges the item into the first one that matches, or adds it. */
function upsertBy<Item extends object>(key: string, matches: (known: Item) => boolean, item: Item): Item[] {
  const list = listUnder<Item>(key);
  const place = list.findIndex(matches);
  return keep(
    key,
    place < 0 ? [...list, item] : list.map((known, at) => (at === place ? { ...known, ...item } : known)),
  );
}

/** Keeps what was used last: the item moves to the end, the oldest leave. */
export function remember<Item>(
  key: string,
  item: Item,
  isSame: (known: Item) => boolean,
  limit = Number.MAX_SAFE_INTEGER,
) {
  return keep(key, [...listUnder<Item>(key).filter((known) => !isSame(known)), item].slice(-limit));
}

/** What is left of a value without what belongs to the record of that id. */
function without(value: unknown, id: Id): unknown {
  if (Array.isArray(value)) return value.filter((row) => !JSON.stringify(row).includes(id));
  if (!value || typeof value !== 'object') return value;
  const others = Object.entries(value).filter(([key]) => !key.includes(id));
  return Object.fromEntries(others.map(([key, part]) => [key, without(part, id)]));
}

/** Of a baby that is gone the device keeps nothing: no answers, timers, drafts or reminders. */
export function forgetBabyOnDevice(id: Id) {
  for (const key of Object.values(KEY)) {
    const text = storage.getItem(key);
    if (text?.includes(id)) saveToStorage(key, without(JSON.parse(text), id));
  }
}

// Timers: one record a baby in the list of each kind

export interface SideTimer {
  babyId?: Id;
  isRunning: boolean;
  isAddTime?: boolean;
  /** Seconds counted so far. */
  totalDuration: number;
  startDate: Iso | '';
  endDate: Iso | '';
  /** The last start, pause or resume. */
  timerStartDate: Iso | '';
}

export interface TimerRecord extends SideTimer {
  isShowTimer?: boolean;
  routineId?: Id | null;
  selectedActivity?: TrackedActivity;
  isEnableLink?: boolean;
  leftTimer?: SideTimer;
  rightTimer?: SideTimer;
}

export const getLocalTimerDataForAllBabies = (key: string) => listUnder<TimerRecord>(key);

export const getLocalTimerData = (babyId: Id, key: string) =>
  getLocalTimerDataForAllBabies(key).find((timer) => timer.babyId === babyId);

export const saveTimerDataLocal = (babyId: Id, timer: Partial<TimerRecord>, key: string) =>
  upsertBy(key, (known) => known.babyId === babyId, timer as TimerRecord);

export const deleteLocalTimerData = (babyId: Id, key: string) =>
  keep(
    key,
    getLocalTimerDataForAllBabies(key).filter((timer) => timer.babyId !== babyId),
  );

// Reminder cards of the home screen

export interface ReminderCard {
  babyId: Id;
  /** A slug of an activity, or "FamilyHistory", "Allergies", "dailyMorning". */
  cardType: string;
  /** What the card was about; "" when it was about no single thing. */
  itemId: Id | '';
  isShowCard: boolean;
  showDate: Iso;
  userId?: UserId;
  showAfterEightPm?: boolean;
}

const sameCard =
  (babyId: Id, { cardType, itemId }: ReminderCard) =>
  (known: ReminderCard) =>
    known.babyId === babyId && known.cardType === cardType && (!itemId || known.itemId === itemId);

export function saveReminderCardDataLocal(babyId: Id, card: ReminderCard, key: string) {
  upsertBy(key, sameCard(babyId, card), card);
  return true;
}

export const getLocalReminderCardData = (babyId: Id, key: string) =>
  listUnder<ReminderCard>(key).filter((card) => card.babyId === babyId);

// What the app remembers about the user

/** Counts activities by user and by baby; the counts decide when to ask for a review and to confirm a date of birth. */
export function updateFirstReviewInfo({ userId = '' as UserId | '', activityCount = 0, isOpenedModal = false }) {
  const count = (key: string, id: UserId | Id) => {
    const entries = getFromStorage(key) ?? {};
    const entry = entries[id] ?? {};
    const updated = {
      ...entry,
      activityCount: (entry.activityCount || 0) + activityCount,
      isOpenedModal: Boolean(entry.isOpenedModal || isOpenedModal),
    };
    saveToStorage(key, { ...entries, [id]: updated });
  };
  count(KEY.FIRST_TIME_REVIEW_INFO, userId);
  const babyId = getFromStorage<{ id?: Id }>(KEY.BABY_DETAILS)?.id;
  if (babyId) count(KEY.FIRST_TIME_ACTIVITY_LOG, babyId);
}

/** Whoever has just made sure of a date of birth isn't asked again after a few activities. */
export function dobWasConfirmed(babyId: Id) {
  const entries = getFromStorage(KEY.FIRST_TIME_ACTIVITY_LOG) ?? {};
  saveToStorage(KEY.FIRST_TIME_ACTIVITY_LOG, { ...entries, [babyId]: { ...entries[babyId], isOpenedModal: true } });
}

interface City {
  id?: Id;
  name: string;
  slug: string;
}

const RECENT_CITIES = 10;

/** The newest city comes first. */
export function updateStorageForUserCities({ userId = '' as UserId | '', city = {} as City }) {
  const users = getFromStorage(KEY.USER_SEARCHED_CITIES) ?? {};
  const others = (users[userId]?.cities ?? []).filter((known: City) => known.slug !== city.slug);
  const cities = [{ name: city.name, slug: city.slug }, ...others].slice(0, RECENT_CITIES);
  saveToStorage(KEY.USER_SEARCHED_CITIES, { ...users, [userId]: { cities } });
}

export function saveLastCitySearchToGetDoctors({ userId = '' as UserId | '', city = {} as City }) {
  const users = getFromStorage(KEY.SELECTED_CITY) ?? {};
  saveToStorage(KEY.SELECTED_CITY, { ...users, [userId]: { ...users[userId], city } });
}

export function addToLocalStorage(recipe: { id: Id }, limit = 10) {
  remember(KEY.RECIPES_DATA, recipe, (known) => known.id === recipe.id, limit);
}

/** Asked for at each start: a device's push token changes now and then, and the old one is silent. */
export async function getFcmToken() {
  const token = await pushToken().catch(() => '');
  if (token) saveToStorage(KEY.FCM_TOKEN, token);
}
