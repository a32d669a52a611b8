import { REPEAT_FREQUENCY, type Weekday } from '@contract/codes';
import type { Repeat } from '@contract/common';
import { type Language, say, type Text } from '../../foundation/refusals';

const DAYS: Record<Weekday, Text> = {
  SU: ['Sunday', 'रविवार'],
  MO: ['Monday', 'सोमवार'],
  TU: ['Tuesday', 'मंगलवार'],
  WE: ['Wednesday', 'बुधवार'],
  TH: ['Thursday', 'गुरुवार'],
  FR: ['Friday', 'शुक्रवार'],
  SA: ['Saturday', 'शनिवार'],
};
const GROUPS: Record<string, Text> = {
  'MO,TU,WE,TH,FR': ['working day', 'कामकाजी दिन'],
  'SA,SU': ['weekend day', 'वीकेंड के दिन'],
};
const POSITIONS: Record<string, Text> = {
  1: ['first', 'पहले'],
  2: ['second', 'दूसरे'],
  3: ['third', 'तीसरे'],
  4: ['fourth', 'चौथे'],
  5: ['fifth', 'पाँचवें'],
  [-1]: ['last', 'आखिरी'],
};
/** Of one, and of several. */
const EVERY: Record<number, [one: Text, several: Text]> = {
  [REPEAT_FREQUENCY.DAILY]: [
    ['Every day', 'हर दिन'],
    ['Every {n} days', 'हर {n} दिन में'],
  ],
  [REPEAT_FREQUENCY.WEEKLY]: [
    ['Every week', 'हर हफ़्ते'],
    ['Every {n} weeks', 'हर {n} हफ़्ते में'],
  ],
  [REPEAT_FREQUENCY.MONTHLY]: [
    ['Every month', 'हर महीने'],
    ['Every {n} months', 'हर {n} महीने में'],
  ],
};

/** "Every 2 weeks on Monday and Friday, until 31 March 2026": the days are those of the rule itself. */
export function repeatInWords(rule: Repeat, language: Language): string | undefined {
  if (!rule.isRepeatOn) return undefined;
  const { freq, interval, byweekday, bymonthday, ontheday, until } = rule;
  const locale = language === 'hi' ? 'hi-IN-u-nu-latn' : 'en-GB';
  const inWords = (text: Text) => say(text, language);
  const list = (words: string[]) => new Intl.ListFormat(locale).format(words);
  const weekdays = () => list(byweekday!.split(',').map((day) => inWords(DAYS[day as Weekday])));

  function on(): Text | undefined {
    if (freq === REPEAT_FREQUENCY.WEEKLY && byweekday) return [` on ${weekdays()}`, ` ${weekdays()} को`];
    if (freq !== REPEAT_FREQUENCY.MONTHLY) return undefined;
    if (ontheday && byweekday) {
      const day = `${inWords(POSITIONS[ontheday]!)} ${GROUPS[byweekday] ? inWords(GROUPS[byweekday]) : weekdays()}`;
      return [` on the ${day}`, ` ${day} को`];
    }
    if (!bymonthday) return undefined;
    const dates = list(bymonthday.split(','));
    return [` on ${bymonthday.includes(',') ? 'days' : 'day'} ${dates}`, ` ${dates} तारीख को`];
  }
  const [one, several] = EVERY[freq]!;
  const every = inWords(interval === 1 ? one : several).replace('{n}', String(interval));
  const lastDay = new Intl.DateTimeFormat(locale, { dateStyle: 'long', timeZone: 'UTC' }).format(new Date(until));
  const days = every + inWords(on() ?? ['', '']);
  return inWords([`${days}, until ${lastDay}`, `${days}, ${lastDay} तक`]);
}
