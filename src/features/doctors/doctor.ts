import type { DirectoryDoctor, Doctor } from '@contract/doctors';
import type { Address } from '@contract/types';
import dayjs from 'dayjs';
import { formatDate, formatTimeText } from '@/foundation/dates';
import { capitalizeFirstLetter, getUserFormattedAddress, removeUnderScore, urlSlugify } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { texts } from './texts';

type Located = Pick<Doctor, 'locations'>;
type Named = Pick<Doctor, 'firstName' | 'lastName'>;

/** Many write the title into the name as well. */
export const plainName = ({ firstName, lastName }: Named) =>
  `${firstName ?? ''} ${lastName ?? ''}`.replace(/^\s*(dr|doctor|डॉ|डॉक्टर)(\.\s*|\s+)/i, '').trim();

export const doctorName = (doctor: Named) => localize('appointment.doctorFullName', { name: plainName(doctor) });

/** What a doctor knows most about: the slug of a speciality, or its name in the directory. */
export function expertiseText(expertise = '') {
  const key = `speciality.${expertise.toLowerCase().replace(/[^a-z]+/g, '-')}`;
  const text = localize(key);
  return text === key ? removeUnderScore(expertise) : text;
}

/** As the directory knows it, in whichever letters it was typed. */
export function citySlug(name: string) {
  const typed = name.trim().toLowerCase();
  const isIt = ([key, names]: [string, string[]]) =>
    key.startsWith('city.') && names.some((each) => each.toLowerCase() === typed);
  return Object.entries(texts).find(isIt)?.[0].slice('city.'.length) ?? urlSlugify(name);
}

/** In the reader's letters, where it is one of the directory. */
export function cityText(name = '') {
  const key = `city.${citySlug(name)}`;
  const text = localize(key);
  return text === key ? capitalizeFirstLetter(name) : text;
}

/** The directory tells it as a number or as "12 years experience". */
export function experienceText({
  experience = '',
  experienceYear,
}: Partial<Pick<DirectoryDoctor, 'experience' | 'experienceYear'>>) {
  const count = experienceYear ?? Number(/^(\d+) years?\b/.exec(experience)?.[1]);
  return count ? localize('appointment.yearsOfExperience', { count }) : experience;
}

const DAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** "Mon - Fri" or "09:00 AM - 01:00 PM", as the directory writes them, in the reader's language and clock. */
export const hoursText = (hours: string, timePattern: string) =>
  hours
    .replace(/\b(Sun|Mon|Tue|Wed|Thu|Fri|Sat)\b/g, (day) => formatDate(dayjs().day(DAYS.indexOf(day)), 'ddd'))
    .replace(/\b(\d{1,2}):(\d\d) ([AP])M\b/g, (_, hour, minute, half) => {
      const hourOfDay = (hour % 12) + (half === 'P' ? 12 : 0);
      return formatTimeText(`${String(hourOfDay).padStart(2, '0')}:${minute}`, timePattern);
    });

export const clinicsOf = (doctor?: Located) => doctor?.locations.filter(({ active }) => active) ?? [];

/** Without the country: the doctors of a family live where it does. */
export const addressLine = ({ landmark, ...address }: Partial<Address> = {}) =>
  [getUserFormattedAddress({ ...address, country: '' }), landmark].filter(Boolean).join(', ');

/** What the directory says of a doctor today, with the clinics that the family has added. */
export function upToDate<Own extends Located, Listed extends Located>(own: Own, listed?: Listed) {
  if (!listed) return own;
  const known = new Set(listed.locations.map(({ healthcareFacility }) => healthcareFacility.id));
  const added = own.locations.filter(({ healthcareFacility: { refId } }) => !known.has(refId ?? ''));
  return { ...own, ...listed, locations: [...listed.locations, ...added] };
}
