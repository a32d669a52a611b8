import { z } from 'zod';
import { DOSE_UNIT, MEDICINE_FREQUENCY, NOTES_LENGTH, REPEAT_FREQUENCY, TIME_OF_DAY } from './codes';
import { amount, fileRefs, id, iso, optional, paging, repeat, text, time } from './common';
import type { DirectoryDetail, DirectoryMedicine, Done, Dose, Iso, Medicine, Page, Plan } from './types';

export const scheduleQuery = z.object({ startDate: iso, endDate: iso });

// Plans

const ingredient = z.object({ name: text(200), strength: text(200) });
export const doseTime = z.object({
  id: optional(id),
  timeOfDay: z.enum(TIME_OF_DAY),
  time,
  amount: amount.refine((value) => value > 0 && value < 10_000),
  unit: optional(z.enum(DOSE_UNIT)),
});

/** What the medicine is made of, and what else the server knows of it, comes from the catalogue and not from here. */
export const planBody = z
  .object({
    timeOfDay: z.array(doseTime).min(1).max(24),
    medicineId: id,
    notes: optional(text(NOTES_LENGTH)).transform((notes) => notes ?? ''),
    frequency: z.enum(MEDICINE_FREQUENCY),
    isCritical: z.boolean().default(false),
    isReminderOn: z.boolean().default(true),
    refillConfig: z
      .object({ isReminderOn: z.boolean(), medicineCount: optional(z.number().int().min(0).max(100_000)) })
      .default({ isReminderOn: false }),
    repeatConfig: repeat,
    routineId: optional(id),
    /** A health document; -1 unlinks, absent leaves. */
    prescriptionId: optional(z.union([id, z.literal(-1)])),
    images: optional(fileRefs),
    /** Made by the form. Sent again, because the answer was lost, it is the same plan, or the same change. */
    draftId: optional(id),
    /** Of the plan as it was when the change began: by now somebody else may have changed it. */
    version: optional(id),
  })
  .refine(({ frequency, repeatConfig }) => FREQUENCIES[frequency] === (repeatConfig.isRepeatOn && repeatConfig.freq));
export type PlanInput = z.infer<typeof planBody>;

const FREQUENCIES = {
  [MEDICINE_FREQUENCY.AT_REGULAR_INTERVALS]: REPEAT_FREQUENCY.DAILY,
  [MEDICINE_FREQUENCY.ON_SPECIFIC_DAYS]: REPEAT_FREQUENCY.WEEKLY,
  [MEDICINE_FREQUENCY.AS_NEEDED]: false,
};

export const planSearch = paging.extend({
  startDate: iso,
  patientId: id,
  /** With those that are given as needed: 1, or true. */
  asNeeded: z.unknown().transform((value) => Number(value) === 1),
});

// The catalogue of one's own, and the directory

const names = { name: text(200).min(1), medicineTypeString: optional(text(100)).transform((form) => form ?? '') };
/** A medicine of the directory is named by its id alone: what it is called and holds is looked up there. */
export const medicineBody = z.discriminatedUnion('isSystemDefined', [
  z.object({ isSystemDefined: z.literal(true), refId: id }),
  z.object({
    isSystemDefined: z.literal(false),
    ...names,
    notes: optional(text(NOTES_LENGTH)),
    compositionData: z.array(ingredient).max(50).default([]),
  }),
]);
export const medicineQuery = paging.extend({ name: optional(text(200)) });

interface Schedule {
  results: Dose[];
  totalCount: number;
}

export interface MedicineCalls {
  'POST /patient-tracking/btmedicine/{patientId}': { data: PlanInput; answer: Plan };
  'PUT /patient-tracking/btmedicine/{planId}': { data: PlanInput; answer: Plan };
  'GET /patient-tracking/btmedicine/{planId}': { answer: Plan };
  'DELETE /patient-tracking/btmedicine/{planId}': { answer: Done };
  /** Active plans whose last day has not passed. */
  'POST /patient-tracking/btmedicine/search': { data: z.infer<typeof planSearch>; answer: Page<Plan> };
  'GET /patient-tracking/btmedicine/{patientId}/medicine-schedule': {
    data: z.infer<typeof scheduleQuery>;
    answer: Schedule;
  };
  /** One entry a plan, without an id: it can be logged any number of times. */
  'GET /patient-tracking/btmedicine/{patientId}/get-as-needed-medicines': { answer: Pick<Schedule, 'results'> };
  /** Newest first, each once. */
  'GET /patient-tracking/btmedicine/{patientId}/recent-medicines': { answer: Medicine[] };
  /** The logged doses of a plan, newest first. */
  'GET /patient-tracking/activity/medicine/latest-activity/{planId}': { answer: { start_date: Iso }[] };
  /** The caller's own. */
  'GET /medicine/search': { data: z.infer<typeof medicineQuery>; answer: Page<Medicine> };
  'POST /medicine': { data: z.infer<typeof medicineBody>; answer: Medicine };
  'GET /medicine/{medicineId}': { answer: Medicine };
  /** Names of ingredients. */
  'GET /medicine/search-composition/{text}': { answer: string[] };
  'GET /healthcare/medicine/search': {
    data: z.infer<typeof medicineQuery>;
    answer: Page<DirectoryMedicine | Medicine>;
  };
  'GET /healthcare/medicine/{directoryId}': { answer: DirectoryDetail };
}
