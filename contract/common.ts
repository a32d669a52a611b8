// The pieces from which the schemas of bodies and queries are made. Unknown fields are dropped everywhere.
import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { z } from 'zod';

const blank = (value: unknown) => (value === '' || value === null ? undefined : value);

/** "" and null count as absent. */
export const optional = <Schema extends z.ZodType>(schema: Schema) => z.preprocess(blank, schema.optional());

export const id = z.string().min(1).max(200);
/** Long before and after, neither calendars nor databases reckon as we do. */
const isOfOurTimes = (text: string) => text >= '1900' && text < '9000';
/** With as many decimals of a second as any clock tells. */
const instant = z.iso.datetime({ offset: true }).max(40).refine(isOfOurTimes);
export const iso = instant.transform((text) => new Date(text).toISOString());
export const day = z.iso.date().refine(isOfOurTimes);
export const time = z.string().regex(/^([01]\d|2[0-3]):[0-5]\d$/);
/** "+91-" counts as none. "+49-0171…" loses the 0 that is dialled inside the country alone. */
export const phone = z
  .string()
  .regex(/^(\+\d{1,4}-\d{0,15})?$/)
  .transform((text) => {
    if (text.endsWith('-')) return '';
    const number = parsePhoneNumberFromString(text);
    return number?.isValid() ? `+${number.countryCallingCode}-${number.nationalNumber}` : text;
  });
/** Amounts arrive as numbers or as numeric texts. No childhood has more seconds. */
export const amount = z.preprocess(
  (value) => (typeof value === 'string' ? Number(value || 0) : value),
  z.number().min(0).max(1_000_000_000),
);
/** Absent, "" and null count as 0. */
export const quantity = optional(amount).transform((value) => value ?? 0);
export const flag = z.preprocess(
  (value) => (typeof value === 'string' ? value === 'true' || value === '1' : value),
  z.boolean(),
);
export const text = (max: number) => z.string().trim().max(max);
/** Absent and null count as "". */
export const orBlank = (schema: z.ZodType<string>) => schema.nullish().transform((value) => value ?? '');

const line = orBlank(text(300));
export const address = z.object({
  line1: line,
  line2: line,
  city: line,
  country: line,
  postalCode: line,
  landmark: line,
});

/** -1 = none. */
export const fileId = z.int32();
export const fileRefs = z.array(z.object({ id: fileId })).max(50);

/** For numbers in a query too, where all is text. */
const count = z.coerce.number().int().min(1).max(1_000_000);
export const paging = z.object({
  page: optional(count),
  size: optional(count.transform((size) => Math.min(size, 500))),
  sortBy: optional(z.string().max(100)),
  /** 1 = descending, 0 = ascending. */
  sortOrder: optional(z.coerce.number().int().min(0).max(1)),
});
export type Paging = z.infer<typeof paging>;

/** A stored file inside the call that registers it: the server knows the rest. */
export const upload = z.object({
  filename: z.string().min(1).max(200),
  forType: optional(z.coerce.number().int().max(100)),
  name: optional(z.string().max(300)),
});

const weekdays = z
  .string()
  .max('SU,MO,TU,WE,TH,FR,SA'.length)
  .regex(/^((SU|MO|TU|WE|TH|FR|SA)(,(?=.)|$))*$/)
  .nullish();
const numbers = z
  .string()
  .max(100)
  .regex(/^(\d\d?(,(?=.)|$))*$/)
  .nullish();
/** Kept as it was written, "" and null included: the editor is filled with it again. */
export const repeat = z.discriminatedUnion('isRepeatOn', [
  z.object({ isRepeatOn: z.literal(false) }),
  z.object({
    isRepeatOn: z.literal(true),
    freq: z.union([z.literal(0), z.literal(1), z.literal(2), z.literal(3), z.literal(4), z.literal(5)]),
    interval: z.number().int().min(1).max(1000),
    dtstart: instant,
    /** Inclusive. */
    until: instant,
    count: z.literal(0).default(0),
    /** "MO,WE" */
    byweekday: weekdays,
    /** "1,15" */
    bymonthday: numbers,
    /** "1,12" */
    bymonth: numbers,
    /** Position of the weekday in the month: first to fifth, last (-1), none (0). */
    ontheday: z
      .union([z.literal(0), z.literal(1), z.literal(2), z.literal(3), z.literal(4), z.literal(5), z.literal(-1)])
      .optional(),
  }),
]);
export type Repeat = z.infer<typeof repeat>;

/**
 * Made by a form, and sent with every try until one is answered: whatever the server has stored of an earlier one, the last
 * counts. Something else, such as the next medicine, needs an id of its own. `shownDate` is when the form of something new
 * was begun, or when the entry that is being corrected was last changed, as far as the app knew: what somebody else has
 * corrected since isn't overwritten unasked.
 */
export const draft = { draftId: optional(id), shownDate: optional(iso) };
