import { ACTIVITY_TYPE, type ActivityTypeCode, MEDICINE_FREQUENCY, typeOf } from '@contract/codes';
import type { Activity, ActivityType, Baby, Id, Iso } from '@contract/types';
import type { TimerKind } from '@/features/timers/kinds';
import { formatDate } from '@/foundation/dates';
import { FeedTypeEnum, BTActivityTypeEnum as Type } from '@/foundation/enums';
import { capitalizeFirstLetter, removeDash } from '@/foundation/helpers';
import type { RouteName } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';

// Which screens open for an activity. See docs/adding-an-activity.md for what else it needs.

/** What the opener knows; every screen takes from it what it needs. */
export interface Context {
  babyDetails?: Baby;
  /** What was tapped, whole: a tracked type, or what a message says of it. */
  activity?: Partial<ActivityType>;
  /** The kind of feed, or which of the other activities. */
  subType?: string;
  /** The item of the daily routine that the new record answers, and when it was planned. */
  routineId?: Id | null;
  selectedDate?: Iso;
  /** The record to change. */
  record?: Activity;
  /** Further parameters for the form that changes a record. */
  editParams?: Params;
  /** What a widget or the notification of a timer asked for; with the seconds of a sleep that it ended. */
  link?: { values: Record<string, string>; sleepTime?: number };
  /** Opened from the sheet of all activities. */
  fromMenu?: boolean;
  /** Called when a screen opens, and not when a running timer refuses it. */
  onOpen?: () => void;
}

export type Params = Record<string, unknown>;
interface Page {
  route: RouteName;
  /** In the stack of the last tab. */
  inMore?: boolean;
  /** Beside those that all screens of the mode get. */
  params?: Params;
}
const screen = (route: RouteName, params?: Params): Page => ({ route, params });
const inMore = (route: RouteName, params?: Params): Page => ({ route, inMore: true, params });

export interface Row {
  /** Only one of a kind can run for a baby. `resumes`: its notification leads back to it. */
  timer?: { kind: TimerKind; refusal: string; resumes?: boolean };
  add?: (context: Context) => Page;
  detail?: (context: Context) => Page;
  edit?: (record: Activity, context: Context) => Page;
}

const FEEDS: string[] = [FeedTypeEnum.NURSING, FeedTypeEnum.BOTTLE, FeedTypeEnum.SOLIDS];

const imagesOf = ({ images }: Activity) => images?.map((image) => ({ ...image, url: image.original }));

/** For forms that take the record whole. */
const whole = (record: Activity) => ({
  updateData: record,
  images: imagesOf(record),
  title: activityName(record.activityType),
});

/** For forms that take the fields of the sub-record side by side with those of every record. */
const flat = (record: Activity, fields?: object) => {
  const { startDate, endDate, notes, details, id } = record;
  return { dataForEdit: { startDate, endDate, notes, images: imagesOf(record), details, id, ...fields } };
};

type Slug = ActivityTypeCode | typeof Type.MEMORIES | typeof Type.APPOINTMENT | typeof Type.EVENT;

export const ACTIVITIES: Record<Slug, Row> = {
  [ACTIVITY_TYPE.FEEDING]: {
    timer: { kind: 'nursing', refusal: 'error.nursingtimerErrormsg', resumes: true },
    add: ({ subType, routineId, activity }) =>
      screen('Feeding', {
        passedSelectedTitle: subType,
        passedTab: subType && FEEDS.includes(subType) ? FEEDS.indexOf(subType) + 1 : undefined,
        scheduleItem: routineId ? { ...activity, otherActivityType: subType } : undefined,
      }),
    detail: () => inMore('FeedingDetail'),
    edit(record) {
      const { feedType, ...kinds } = (record.feeding ?? {}) as Params & { feedType: string };
      return screen('Feeding', flat(record, { ...(kinds[feedType] as object), feedType, reaction: kinds.reaction }));
    },
  },
  [ACTIVITY_TYPE.SLEEP]: {
    timer: { kind: 'sleep', refusal: 'error.addsleepErrormsg' },
    add: () => screen('Sleep', { title: localize('activity.logSleep') }),
    detail: () => inMore('SleepDetail'),
    edit: (record) => screen('Sleep', { ...whole(record), title: localize('activity.editSleepLog') }),
  },
  [ACTIVITY_TYPE.DIAPER]: {
    add: () => screen('DiaperChange'),
    detail: () => inMore('DiaperChangeDetails'),
    edit: (record) => screen('DiaperChange', whole(record)),
  },
  [ACTIVITY_TYPE.PUMPING]: {
    timer: { kind: 'pumping', refusal: 'error.pumpingtimerErrormsg', resumes: true },
    add: () => screen('Pumping'),
    detail: () => inMore('PumpingDetail'),
    edit: (record) => screen('Pumping', flat(record, record.pumping)),
  },
  [ACTIVITY_TYPE.MEDICINE]: {
    add: () => screen('Medicine', { navigateFrom: 'babyDetails' }),
    detail: () => inMore('MedicineDetails'),
    edit: (record) =>
      screen('MedicationEditLog', {
        modalTitle: localize(isPending(record) ? 'activity.logMedication' : 'activity.editMedicationLog'),
        selectedMedication: record,
        selectedDate: record.startDate,
        medicinePlanDate: formatDate(record.startDate, 'YYYY-MM-DD'),
        isNeededMedicine: isAsNeeded(record),
      }),
  },
  [ACTIVITY_TYPE.VACCINATION]: {
    add: () => screen('SelectedVaccinationAgainstScreen', { data: {} }),
    detail: () => inMore('Vaccination', { navigateFrom: 'timelines' }),
    edit: (record) => screen('RecordVaccination', { data: record, editId: record.id }),
  },
  [ACTIVITY_TYPE.TEMPERATURE]: {
    add: () => screen('Temperature'),
    detail: () => inMore('TemperatureDetails'),
    edit: (record) => screen('Temperature', whole(record)),
  },
  [ACTIVITY_TYPE.SYMPTOMS]: {
    add: () => screen('AddSymptoms'),
    detail: () => inMore('SymptomsDetail'),
    edit: (record) => screen('AddSymptoms', whole(record)),
  },
  [ACTIVITY_TYPE.GROWTH]: {
    add: ({ selectedDate }) => screen('Growth', { data: {}, vaccinationDateTime: selectedDate }),
    detail: () => inMore('GrowthDetails'),
    edit: (record) => screen('Growth', whole(record)),
  },
  [ACTIVITY_TYPE.TEETHING]: {
    // A tooth is chosen on the chart first.
    add: ({ activity }) => inMore('TeethingDetails', { activity, navigateFrom: 'timelines' }),
    detail: () => inMore('TeethingDetails', { navigateFrom: 'timelines' }),
    edit: (record, { editParams }) =>
      editParams?.formMainDashBoard
        ? screen('Teething', { activity: record, navigateFrom: 'timeline' })
        : inMore('TeethingDetails', { activity: record, navigateFrom: 'timeline' }),
  },
  [ACTIVITY_TYPE.MILESTONE]: {
    add: () => screen('MilestoneDetailsEdit'),
    detail: () => screen('MilestoneDetails'),
    edit: (record) =>
      screen('MilestoneDetailsEdit', {
        headerTitle: localize('activity.editMilestoneLog'),
        data: record,
        key: record.id,
        editId: record.id,
        milestoneIdUpdate: record.milestone?.milestoneId,
      }),
  },
  /** All activities without forms of their own, those that parents made up included. */
  [ACTIVITY_TYPE.OTHER]: {
    timer: { kind: 'other', refusal: 'activity.addOtherErrormsg' },
    add: ({ activity, subType }) =>
      screen('OthersActivity', { activityData: { ...activity, slug: subType || activity?.slug } }),
    detail({ activity, subType }) {
      const slug = subType || activity?.slug;
      return inMore('OthersActivityDetails', {
        activityData: { ...activity, slug: slug === Type.OTHER ? '' : slug },
        title: activity?.title ?? localize('activity.othersActivities'),
      });
    },
    edit: (record) =>
      screen('OthersActivity', {
        activityData: { slug: record.otherActivityType },
        images: imagesOf(record),
        ...flat(record, { other: record.other, otherActivityType: record.otherActivityType }),
      }),
  },
  // Not logged as activities, but opened from the same places

  [Type.APPOINTMENT]: {
    add: () => screen('APPOINTMENTS_ADD_EDIT'),
    detail: () => inMore('Appointments'),
  },
  [Type.MEMORIES]: {
    add: () => screen('Memories_Add_Edit'),
    detail: () => screen('Memories'),
  },
  [Type.EVENT]: {
    add: () => screen('EVENT_ADD_EDIT'),
    detail: () => inMore('EVENTS_HOME'),
  },
};

const isPending = ({ status }: Activity) => !status || status === 'pending';
export const isAsNeeded = ({ medicine }: Activity) => medicine?.btMedicine?.frequency === MEDICINE_FREQUENCY.AS_NEEDED;

/** Activities that parents made up have no text: their slug says what they are. */
export function activityName(slug = '') {
  const key = `activity.category.${slug}`;
  const name = localize(key);
  return name === key ? capitalizeFirstLetter(removeDash(slug)) : name;
}

/** Messages and links may ask for anything, "constructor" too: only the table's own rows count. */
export const rowOf = (slug: string): Row | undefined =>
  Object.hasOwn(ACTIVITIES, typeOf(slug)) ? ACTIVITIES[typeOf(slug) as Slug] : undefined;
