import { useSyncExternalStore } from 'react';
import { I18nManager, Platform } from 'react-native';
import { deviceLocale } from '@/platform/deviceInfo';
import { observable } from '@/platform/observable';
import { restartApp } from '@/platform/restart';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from './storage';
import { common } from './texts/common';
import { labels } from './texts/labels';
import { messages } from './texts/messages';
import { time } from './texts/time';

/** Values are inserted at {name}. A text that depends on `count` has two keys, ending in "_one" and "_other". */
export type Texts = Record<string, [english: string, hindi: string]>;
type TextValues = Record<string, string | number | null | undefined>;

export const texts: Texts = { ...common, ...labels, ...messages, ...time };

const table = new Map(Object.entries(texts));

/** The shell adds the texts of all features before the first screen. */
export function addTexts(more: Texts) {
  for (const [key, text] of Object.entries(more)) table.set(key, text);
}

const language = observable('en');
/** Screen readers speak a page in the language that it names. */
if (Platform.OS === 'web') language.subscribe(() => document.documentElement.setAttribute('lang', language.get()));

/** Arabic has no texts so far, only its direction. */
const LANGUAGES = ['en', 'hi', 'ar'];

/** "hi-IN" is Hindi; who speaks another language reads English. */
function languageOf(code: string) {
  const language = code.split(/[_-]/)[0]!.toLowerCase();
  return LANGUAGES.includes(language) ? language : 'en';
}

const { LANGUAGE_CODE } = LOCAL_STORAGE_DATA_KEY;

/** From here on the server answers in it too. */
function speak(code: string) {
  const spoken = languageOf(code);
  saveToStorage(LANGUAGE_CODE, spoken);
  language.set(spoken);
}
speak(getFromStorage(LANGUAGE_CODE) || deviceLocale());

const fill = (text: string, values: TextValues) => text.replace(/\{(\w+)\}/g, (_, name) => String(values[name] ?? ''));

/** The text of the key in the app's language, else in English, else the key itself: plain titles show as they are. */
export function localize(key: string, values: TextValues = {}): string {
  const plural = 'count' in values && table.get(`${key}_${Number(values.count) === 1 ? 'one' : 'other'}`);
  // A unit that is offered, and counts nothing yet, stands in the plural: "drops".
  const text = plural || table.get(key) || table.get(`${key}_other`);
  if (!text) return key;
  const [english, hindi] = text;
  return fill((language.get() === 'hi' && hindi) || english, values);
}

/** The code of the app's language, without a region. */
export const currentLanguage = language.get;

export const isRTL = () => language.get() === 'ar';

/** Give it as the key of what has to be drawn anew when the language changes: texts are read while drawing. */
export const useLanguage = () => useSyncExternalStore(language.subscribe, language.get, language.get);

export function changeLanguage(code: string) {
  speak(code);
  if (I18nManager.isRTL !== isRTL()) {
    I18nManager.forceRTL(isRTL());
    I18nManager.allowRTL(isRTL());
  }
  if (isRTL()) restartApp(); // only a new start lays the screens out from right to left
}
