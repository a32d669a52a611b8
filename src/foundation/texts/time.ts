import type { Texts } from '../texts';

/** Dates, ages and durations. Units are named after the English form in which they show. */
export const time: Texts = {
  'time.dayAt': ['{day} at {time}', '{day}, {time}'],
  'time.forToday': ['for today', 'आज के लिए'],
  'time.invalidDate': ['Invalid date', 'गलत तारीख'],
  'time.notYetBorn': ['Not Yet Born', 'अभी जन्म नहीं हुआ'],
  'time.old': ['{years}y {months}m {days}d old', '{years} साल {months} महीने {days} दिन'],
  'time.todayAt': ['Today at {time}', 'आज, {time}'],
  'time.tomorrow': ['Tomorrow', 'कल'],
  'time.yesterdayAt': ['Yesterday at {time}', 'कल, {time}'],

  'time.day_one': ['{count} day', '{count} दिन'],
  'time.day_other': ['{count} days', '{count} दिन'],
  'time.hour_one': ['{count} hour', '{count} घंटा'],
  'time.hour_other': ['{count} hours', '{count} घंटे'],
  'time.minute_one': ['{count} minute', '{count} मिनट'],
  'time.minute_other': ['{count} minutes', '{count} मिनट'],
  'time.month_one': ['{count} month', '{count} महीना'],
  'time.month_other': ['{count} months', '{count} महीने'],
  'time.second_one': ['{count} second', '{count} सेकंड'],
  'time.second_other': ['{count} seconds', '{count} सेकंड'],
  'time.week_one': ['{count} week', '{count} हफ़्ता'],
  'time.week_other': ['{count} weeks', '{count} हफ़्ते'],
  'time.year_one': ['{count} year', '{count} साल'],
  'time.year_other': ['{count} years', '{count} साल'],

  'time.d_one': ['{count} d', '{count} दिन'],
  'time.d_other': ['{count} ds', '{count} दिन'],
  'time.mo_one': ['{count} mo', '{count} महीना'],
  'time.mo_other': ['{count} mos', '{count} महीने'],
  'time.yr_one': ['{count} yr', '{count} साल'],
  'time.yr_other': ['{count} yrs', '{count} साल'],

  'time.hr_one': ['{count} hr', '{count} घंटा'],
  'time.hr_other': ['{count} hrs', '{count} घंटे'],
  'time.min_one': ['{count} min', '{count} मिनट'],
  'time.min_other': ['{count} mins', '{count} मिनट'],

  // On a clock, English leaves the units as they are, whatever their number.
  'clock.h': ['{count} h', '{count} घं'],
  'clock.hr_one': ['{count} hr', '{count} घंटा'],
  'clock.hr_other': ['{count} hr', '{count} घंटे'],
  'clock.hrs_one': ['{count} hrs', '{count} घंटा'],
  'clock.hrs_other': ['{count} hrs', '{count} घंटे'],
  'clock.m': ['{count} m', '{count} मि'],
  'clock.min': ['{count} min', '{count} मिनट'],
  'clock.s': ['{count} s', '{count} सेकंड'],
  'clock.sec': ['{count} sec', '{count} सेकंड'],
};
