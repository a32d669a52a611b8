export const deviceLocale = () => navigator.language;

/** Counted from Monday. Browsers tell it in one of two ways, or not at all. */
type WeekInfo = { firstDay: number };
type Region = Intl.Locale & { getWeekInfo?: () => WeekInfo; weekInfo?: WeekInfo };

const region: Region = new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale);
const firstDay = ((region.getWeekInfo?.() ?? region.weekInfo)?.firstDay ?? 0) % 7;
export const firstWeekday = () => firstDay;

export const buildNumber = '0';

/** Written into the code by the build. */
export const appVersion = process.env.EXPO_PUBLIC_VERSION ?? '';
