import type { Texts } from '../texts';

/** Dates, ages and durations. */
export const time: Texts = {
  'time.dayAt': ['{day} at {time}', '{day}, {time}'],
  'time.invalidDate': ['Invalid date', 'गलत तारीख'],
  'time.tomorrow': ['Tomorrow', 'कल'],

  'time.ago': ['{time} ago', '{time} पहले'],
  'time.justNow': ['Just now', 'अभी-अभी'],

  'time.day_one': ['{count} day', '{count} दिन'],
  'time.day_other': ['{count} days', '{count} दिन'],
  'time.hour_one': ['{count} hour', '{count} घंटा'],
  'time.hour_other': ['{count} hours', '{count} घंटे'],
  'time.month_one': ['{count} month', '{count} महीना'],
  'time.month_other': ['{count} months', '{count} महीने'],
  'time.week_one': ['{count} week', '{count} हफ़्ता'],
  'time.week_other': ['{count} weeks', '{count} हफ़्ते'],
  'time.year_one': ['{count} year', '{count} साल'],
  'time.year_other': ['{count} years', '{count} साल'],
  'time.mo_one': ['{count} mo', '{count} महीना'],
  'time.mo_other': ['{count} mos', '{count} महीने'],
  'time.yr_one': ['{count} yr', '{count} साल'],
  'time.yr_other': ['{count} yrs', '{count} साल'],

  'time.h': ['{count} h', '{count} घं'],
  'time.m': ['{count} m', '{count} मि'],
  'time.s': ['{count} s', '{count} सेकं'],
};
