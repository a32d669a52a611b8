import dayjs from 'dayjs';
import {
  type CountryCode,
  getCountries,
  getCountryCallingCode,
  isValidPhoneNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js';

export const isValidEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text?.trim() ?? '');

export const validURL = (text: string) => /^https?:\/\/[^\s/$.?#][^\s]*$/i.test(text ?? '');

export const isValidDate = (date: dayjs.ConfigType) => date != null && dayjs(date).isValid();

const WEEK = 7 * 24 * 3600 * 1000;

export const isOverOneWeekOld = (date: dayjs.ConfigType) => Date.now() - dayjs(date).valueOf() > WEEK;

// Phone numbers are kept as "+91-9876543210": calling code, hyphen, national digits.

export const validatePhoneNumber = ({ phoneNumber, countryCode }: { phoneNumber: string; countryCode: string }) =>
  isValidPhoneNumber(phoneNumber, countryCode.toUpperCase() as CountryCode);

function parts(phone: string) {
  const [, callingCode, national] = /^\+?(\d+)-(.*)$/.exec(phone) ?? [];
  const parsed = parsePhoneNumberFromString(phone);
  return {
    country: parsed?.country,
    callingCode: callingCode ?? parsed?.countryCallingCode,
    national: national ?? parsed?.nationalNumber ?? phone,
  };
}

/** Where several countries share a calling code, the one that it is known for. */
const BEST_KNOWN: CountryCode[] = ['US', 'RU', 'IT', 'GB', 'NO', 'AU', 'MA', 'RE', 'FI', 'GP', 'CW'];

export function getCountryDataByPhoneCode(phone: string): { code: string; dial_code: string } {
  const { country, callingCode } = parts(phone);
  const code =
    country ?? [...BEST_KNOWN, ...getCountries()].find((known) => getCountryCallingCode(known) === callingCode) ?? 'IN';
  return { code, dial_code: `+${getCountryCallingCode(code)}` };
}

export const getPhoneNumberWithSplit = (phone: string) => parts(phone ?? '').national;

// Unsaved changes

const isNothing = (value: unknown) =>
  value == null ||
  value === '' ||
  value === false ||
  (typeof value === 'object' && !(value instanceof Date) && Object.values(value).every(isNothing));

function differs(value: any, initial: any): boolean {
  if (isNothing(value)) return !isNothing(initial);
  if (value instanceof Date || initial instanceof Date) return !dayjs(value).isSame(initial ?? null);
  if (typeof value !== 'object') return String(value) !== String(initial ?? '');
  if (Array.isArray(value) && value.length !== initial?.length) return true;
  return isShowDataLostPopup(value, initial);
}

/** Whether leaving the form would lose something. What the form doesn't hold itself doesn't count. */
export function isShowDataLostPopup(current: Record<string, any>, initial: Record<string, any>): boolean {
  return Object.keys(current ?? {}).some((field) => differs(current[field], initial?.[field]));
}
