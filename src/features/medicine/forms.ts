import { DOSE_UNIT, type DoseUnit } from '@contract/codes';
import type { DoseTime } from '@contract/medicines';
import { images } from '@/assets/images';
import { localize } from '@/foundation/texts';

const { ML, DROPS, GRAMS } = DOSE_UNIT;

/**
 * What a dose of each form is counted or measured in. Where there are several, parents say which one they mean; the first
 * holds where nothing was said.
 */
const MEASURES: Record<string, readonly (DoseUnit | string)[]> = {
  capsule: ['capsule'],
  cream: ['application'],
  drops: [DROPS, ML],
  gel: ['application'],
  infusion: [ML],
  inhaler: ['puff'],
  injection: [ML],
  liquid: [ML],
  lotion: ['application'],
  ointment: ['application'],
  powder: ['application', GRAMS],
  respules: ['respule'],
  sachet: ['sachet'],
  soap: ['application'],
  solution: [ML, DROPS],
  spray: ['puff'],
  strips: ['strip'],
  suspension: [ML],
  syrup: [ML],
  tablet: ['tablet'],
};
const UNKNOWN = ['dose', ML, DROPS];

const slugOf = (form = '') => form.toLowerCase().replace(' ', '-');
const measuresOf = (form?: string) => new Map(Object.entries(MEASURES)).get(slugOf(form)) ?? UNKNOWN;

const isUnit = (measure: string): measure is DoseUnit => Object.values<string>(DOSE_UNIT).includes(measure);
/** As it is stored: what is only counted needs no unit. */
export const unitOf = (measure: string) => (isUnit(measure) ? measure : undefined);

/** Each by the key of its name, which `localize` puts into words with a count. */
export const doseMeasures = (form?: string) => measuresOf(form).map((measure) => `dose.${measure}`);

type Amount = Pick<DoseTime, 'amount' | 'unit'>;

/** "0.5" and "ml". No zero ever follows the point, and one always stands before it: 1.0 is easily read as 10. */
export function doseParts({ amount, unit }: Amount, form?: string): [figure: string, measure: string] {
  const measure = unit ?? measuresOf(form)[0]!;
  return [String(Number(amount)), localize(`dose.${measure}`, { count: Number(amount) })];
}

/** How much is given: "5 ml", "1 tablet", never on two lines. Every screen writes it with this. */
export const doseAmount = (dose: Amount, form?: string) => doseParts(dose, form).join('\u00a0');

/** At once. More is mostly a slip of the finger. */
const MOST_USUAL: Record<DoseUnit, number> = { [ML]: 20, [DROPS]: 30, [GRAMS]: 10 };
const MOST_COUNTED = 6;
export const isMuch = ({ amount, unit }: Amount) => amount > (unit ? MOST_USUAL[unit] : MOST_COUNTED);

/** "Syrup", in the app's language. Forms that a family made up stay as they are. */
export function formName(form = '') {
  const key = `medicineForm.${slugOf(form)}`;
  const name = localize(key);
  return name === key ? form : name;
}

export const medicineFormIcon = (form = '') =>
  (images as Record<string, typeof images.noImage | undefined>)[`medicineform-${slugOf(form)}`] ??
  images['medicineform-default'];
