export const deviceLocale = () => navigator.language;

/** Counted from Monday. Browsers tell it in one of two ways, or not at all. */
type WeekInfo = { firstDay: number };
type Region = Intl.Locale & { getWeekInfo?: () => WeekInfo; weekInfo?: WeekInfo };

function firstDayHere() {
  const region: Region = new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale);
  return ((region.getWeekInfo?.() ?? region.weekInfo)?.firstDay ?? 0) % 7;
}
let firstDay: number | undefined;
/** Not asked before a calendar needs it: the first use of `Intl` takes a slow phone a good part of the start. */
export function firstWeekday() {
  firstDay ??= firstDayHere();
  return firstDay;
}

export const buildNumber = '0';

/** Written into the code by the build. */
export const appVersion = process.env.EXPO_PUBLIC_VERSION ?? '';
