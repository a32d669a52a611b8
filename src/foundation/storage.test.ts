import type { Baby } from '@contract/babies';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import {
  addToLocalStorage,
  type Draft,
  deleteLocalTimerData,
  forgetBabyOnDevice,
  getFromStorage,
  getLocalReminderCardData,
  getLocalTimerData,
  LOCAL_STORAGE_DATA_KEY as KEY,
  type ReminderRecord,
  removeFromStorage,
  saveLastCitySearchToGetDoctors,
  saveReminderCardDataLocal,
  saveTimerDataLocal,
  saveToStorage,
  type TimerRecord,
  updateFirstReviewInfo,
  updateStorageForUserCities,
} from './storage';

beforeEach(() => {
  for (const key of Object.values(KEY)) removeFromStorage(key);
});

test('a full device makes room for what nobody else knows, and fails nothing', () => {
  const write = storage.setItem;
  const isFull = () => storage.getItem(KEY.ANSWERS) !== null;
  saveToStorage(KEY.ANSWERS, { home: { data: 'known' } });
  const full = jest.spyOn(storage, 'setItem').mockImplementation((key, text) => {
    if (isFull()) throw new Error('QuotaExceededError');
    write(key, text);
  });
  saveToStorage(KEY.ANSWERS, { home: { data: 'newer' } });
  expect(getFromStorage(KEY.ANSWERS)).toEqual({ home: { data: 'known' } });
  saveToStorage(KEY.TIMER_DATA, [{ babyId: 'mia' } as TimerRecord]);
  expect([getFromStorage(KEY.TIMER_DATA), getFromStorage(KEY.ANSWERS)]).toEqual([[{ babyId: 'mia' }], null]);
  full.mockRestore();
});

test('on a full device a baby that is gone takes nothing along of what was entered since for another', () => {
  const drafts = ['mia', 'zoe', 'zoe again'].map((id) => ({ id }) as Draft);
  saveToStorage(KEY.LOG_DRAFT, drafts.slice(0, 2));
  const full = jest.spyOn(storage, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError');
  });
  saveToStorage(KEY.LOG_DRAFT, drafts);
  forgetBabyOnDevice('mia');
  expect(getFromStorage(KEY.LOG_DRAFT)).toEqual(drafts.slice(1));
  full.mockRestore();
});

test('what was written comes back as it was', () => {
  for (const value of [true, 'true', 0, null, ['a', { b: 1 }]]) {
    saveToStorage<unknown>(KEY.TUTORIAL_SHOWN, value);
    expect(getFromStorage(KEY.TUTORIAL_SHOWN)).toEqual(value);
  }
  saveToStorage(KEY.TUTORIAL_SHOWN, undefined);
  expect(getFromStorage(KEY.TUTORIAL_SHOWN)).toBeNull();
  storage.setItem(KEY.TUTORIAL_SHOWN, '{broken');
  expect(getFromStorage(KEY.TUTORIAL_SHOWN)).toBeNull();
});

test('tokens never lie in the open store', () => {
  saveToStorage(KEY.JWT_TOKEN, 'access');
  saveToStorage(KEY.REFRESH_TOKEN, 'refresh');
  expect([getFromStorage(KEY.JWT_TOKEN), storage.getItem(KEY.JWT_TOKEN)]).toEqual(['access', null]);
  expect(secureStorage.getItem(KEY.REFRESH_TOKEN)).toBe('"refresh"');
  removeFromStorage(KEY.JWT_TOKEN);
  expect(getFromStorage(KEY.JWT_TOKEN)).toBeNull();
});

test('a timer keeps what a later save leaves out', () => {
  const key = KEY.TIMER_DATA;
  saveTimerDataLocal('mia', { babyId: 'mia', totalDuration: 5, routineId: 'r1' }, key);
  saveTimerDataLocal('leo', { babyId: 'leo', totalDuration: 1 }, key);
  const all = saveTimerDataLocal('mia', { babyId: 'mia', totalDuration: 9 }, key);
  expect(all).toEqual([
    { babyId: 'mia', totalDuration: 9, routineId: 'r1' },
    { babyId: 'leo', totalDuration: 1 },
  ]);
  expect(deleteLocalTimerData('mia', key)).toHaveLength(1);
  expect(deleteLocalTimerData('mia', key)).toHaveLength(1);
  expect(getLocalTimerData('mia', key)).toBeUndefined();
});

test('reminder cards are matched by what they are about', async () => {
  const key = KEY.ACTIVITY_REMINDER_INFO;
  const card = (itemId: string, isShowCard: boolean): ReminderRecord => ({
    babyId: 'mia',
    cardType: 'medicine',
    itemId,
    isShowCard,
    showDate: '',
  });
  saveReminderCardDataLocal('mia', card('m1', true), key);
  saveReminderCardDataLocal('mia', card('m2', true), key);
  saveReminderCardDataLocal('mia', card('m1', false), key);
  expect(getLocalReminderCardData('mia', key)).toEqual([card('m1', false), card('m2', true)]);
  expect(getLocalReminderCardData('leo', key)).toEqual([]);
});

test('counts for reviews grow, and an opened prompt stays opened', () => {
  saveToStorage(KEY.BABY_DETAILS, { id: 'mia' } as Baby);
  updateFirstReviewInfo({ userId: 1, activityCount: 2 });
  updateFirstReviewInfo({ userId: 1, isOpenedModal: true });
  updateFirstReviewInfo({ userId: 1, activityCount: 1 });
  updateFirstReviewInfo({ userId: 2, activityCount: 1 });
  expect(getFromStorage(KEY.FIRST_TIME_REVIEW_INFO)).toEqual({
    1: { activityCount: 3, isOpenedModal: true },
    2: { activityCount: 1, isOpenedModal: false },
  });
  expect(getFromStorage(KEY.FIRST_TIME_ACTIVITY_LOG)?.mia?.activityCount).toBe(4);
});

test('recent recipes: the newest last, each once, ten at most', () => {
  for (const id of ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i', 'j', 'b', 'k']) addToLocalStorage({ id });
  const ids = getFromStorage(KEY.RECIPES_DATA)!.map(({ id }) => id);
  expect(ids.join('')).toBe('cdefghijbk');
});

test('recent cities belong to the user who searched', () => {
  const city = (slug: string) => ({ slug, name: slug.toUpperCase() });
  for (const slug of ['pune', 'agra', 'pune']) updateStorageForUserCities({ userId: 1, city: city(slug) });
  updateStorageForUserCities({ userId: 2, city: city('delhi') });
  expect(getFromStorage(KEY.USER_SEARCHED_CITIES)?.[1]).toEqual({ cities: [city('pune'), city('agra')] });
  saveLastCitySearchToGetDoctors({ userId: 1, city: city('pune') });
  saveLastCitySearchToGetDoctors({ userId: 2, city: city('delhi') });
  expect(getFromStorage(KEY.SELECTED_CITY)).toEqual({ 1: { city: city('pune') }, 2: { city: city('delhi') } });
});
