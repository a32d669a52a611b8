import { I18nManager } from 'react-native';
import { restartApp } from '@/platform/restart';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, removeFromStorage } from './storage';
import { addTexts, changeLanguage, isRTL, localize } from './texts';

jest.mock('@/platform/restart', () => ({ restartApp: jest.fn() }));

addTexts({
  'test.by': ['By {userName}', 'लेखक {userName}'],
  'test.englishOnly': ['Only here', ''],
  'test.drops_one': ['drop', 'बूँद'],
  'test.drops_other': ['drops', 'बूँदें'],
  'test.bottles_one': ['{count} bottle', '{count} बोतल'],
  'test.bottles_other': ['{count} bottles', '{count} बोतलें'],
});

beforeEach(() => changeLanguage('en'));

test('a text comes in the chosen language, else in English, else as its key', () => {
  changeLanguage('hi');
  expect(localize('common.cancel')).toBe('रहने दें');
  expect(localize('test.englishOnly')).toBe('Only here');
  expect(localize('Swimming with Grandpa')).toBe('Swimming with Grandpa');
  expect(localize('constructor')).toBe('constructor');
  expect(getFromStorage(LOCAL_STORAGE_DATA_KEY.LANGUAGE_CODE)).toBe('hi');
});

test.each([
  ['hi-IN', 'hi', 'रहने दें'],
  ['fr-FR', 'en', 'Cancel'],
])('the first start on a device that speaks %s', (locale, language, cancel) => {
  removeFromStorage(LOCAL_STORAGE_DATA_KEY.LANGUAGE_CODE);
  jest.isolateModules(() => {
    jest.doMock('@/platform/deviceInfo', () => ({ deviceLocale: () => locale }));
    const texts = require('./texts');
    expect([texts.currentLanguage(), texts.localize('common.cancel')]).toEqual([language, cancel]);
    expect(require('./storage').getFromStorage(LOCAL_STORAGE_DATA_KEY.LANGUAGE_CODE)).toBe(language);
  });
});

test('values stand in the text exactly as given', () => {
  expect(localize('test.by', { userName: "<b>O'Neil $& {x}</b>" })).toBe("By <b>O'Neil $& {x}</b>");
  expect(localize('test.bottles', { count: 1 })).toBe('1 bottle');
  expect(localize('test.bottles', { count: 0 })).toBe('0 bottles');
  expect(localize('test.drops')).toBe('drops');
});

test('only a language written from right to left turns the layout, with a new start', () => {
  const force = jest.spyOn(I18nManager, 'forceRTL').mockImplementation((value) => {
    Object.assign(I18nManager, { isRTL: value });
  });
  changeLanguage('hi');
  expect(force).not.toHaveBeenCalled();
  changeLanguage('ar');
  expect(isRTL()).toBe(true);
  expect(restartApp).toHaveBeenCalledTimes(1);
  changeLanguage('en');
  expect(force.mock.calls).toEqual([[true], [false]]);
  expect(restartApp).toHaveBeenCalledTimes(1);
});
