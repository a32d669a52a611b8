import type { Baby, Id } from '@contract/types';
import type { Dispatch } from 'redux';
import {
  getAccountStorage,
  setBabyDetails,
  setIsBabyScheduleReFreshed,
  setisHomeReFreshed,
  setNursingTimerData,
  setOtherTimerData,
  setPumpingTimerData,
  setTimerData,
} from '@/foundation/app/routines';
import { FeedTypeEnum, BTActivityTypeEnum as Type } from '@/foundation/enums';
import { alertBox, navigateToScreenName } from '@/foundation/helpers';
import { navigate, navigateInMore } from '@/foundation/navigation';
import { getLocalTimerData, LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { localize } from '@/foundation/texts';

const { TIMER_DATA, NURSING_TIMER_DATA, PUMPING_TIMER_DATA, OTHER_TIMER_DATA } = LOCAL_STORAGE_DATA_KEY;

/** The one way to make another baby the current one: its timers come with it, and what others show is loaded anew. */
export function switchBaby(dispatch: Dispatch, baby: Baby) {
  const timer = (key: string) => (getLocalTimerData(baby.id, key) ?? {}) as any;
  dispatch(setBabyDetails(baby));
  dispatch(setTimerData(timer(TIMER_DATA)));
  dispatch(setNursingTimerData(timer(NURSING_TIMER_DATA)));
  dispatch(setPumpingTimerData(timer(PUMPING_TIMER_DATA)));
  dispatch(setOtherTimerData(timer(OTHER_TIMER_DATA)));
  dispatch(setisHomeReFreshed(false));
  dispatch(setIsBabyScheduleReFreshed(false));
  dispatch(getAccountStorage({ patientId: baby.id }));
}

/** The diaper has one word in records and another among the tracked types. */
export const sameActivity = (one = '', other = '') => wordOf(one) === wordOf(other);
const wordOf = (slug: string) => (slug === Type.DIAPERCHANGE ? Type.DIAPER : slug);

interface Context {
  babyDetails?: Baby;
  /** The kind of feed, or which of the other activities. */
  subType?: string;
  routineId?: Id | null;
  /** The record to show. */
  activity?: object;
  /** What a widget or the notification of a timer asked for; with the seconds of a sleep that it ended. */
  link?: { values: Record<string, string>; sleepTime?: number };
}

type Params = Record<string, unknown>;
interface Page {
  route: string;
  /** In the stack of the last tab. */
  inMore?: boolean;
  params: (given: Given) => Params;
}
interface Given {
  slug: string;
  subType?: string;
  routineId: Id | null;
  activity: object;
  now: string;
}
interface Row {
  add?: Page;
  detail?: Page;
  /** Only one of a kind can run for a baby. */
  timer?: { key: string; refusal: string /** Its notification leads back to it. */; resumes?: boolean };
}

const LOG_SLEEP = 'Log Sleep';
const typed = ({ slug }: Given) => ({ slug, activity_type: slug });
const nothing = () => ({});
const timeline = () => ({ navigateFrom: 'timeline' });
const shown = ({ slug }: Given) => ({ activityData: { slug }, navigateFrom: 'timeline' });
const record = ({ activity }: Given) => ({ activity, navigateFrom: 'timeline' });
const form = (given: Given) => ({ activityData: typed(given), routineId: given.routineId });
const FEED_TABS: string[] = [FeedTypeEnum.NURSING, FeedTypeEnum.BOTTLE, FeedTypeEnum.SOLIDS];
const tabOf = (feed = '') => (FEED_TABS.includes(feed) ? FEED_TABS.indexOf(feed) : undefined);

const ACTIVITIES: Record<string, Row | undefined> = {
  [Type.FEEDING]: {
    timer: { key: NURSING_TIMER_DATA, refusal: 'error.nursingtimerErrormsg', resumes: true },
    add: {
      route: 'Feeding',
      params: (given) => ({
        routineId: given.routineId,
        scheduleItem: { ...typed(given), otherActivityType: given.subType },
        passedSelectedTitle: given.subType,
        passedTab: tabOf(given.subType),
        selectedDate: given.now,
      }),
    },
    detail: { route: 'FeedingDetail', inMore: true, params: timeline },
  },
  [Type.SLEEP]: {
    timer: { key: TIMER_DATA, refusal: 'error.addsleepErrormsg' },
    add: { route: 'Sleep', params: (given) => ({ ...form(given), title: LOG_SLEEP }) },
    detail: { route: 'SleepDetail', inMore: true, params: shown },
  },
  [Type.DIAPER]: {
    add: { route: 'DiaperChange', params: ({ slug, routineId }) => ({ slug, routineId }) },
    detail: { route: 'DiaperChangeDetails', inMore: true, params: timeline },
  },
  [Type.PUMPING]: {
    timer: { key: PUMPING_TIMER_DATA, refusal: 'error.pumpingtimerErrormsg', resumes: true },
    add: { route: 'Pumping', params: ({ slug, routineId }) => ({ slug, routineId }) },
    detail: { route: 'PumpingDetail', inMore: true, params: shown },
  },
  [Type.GROWTH]: {
    add: { route: 'Growth', params: ({ routineId }) => ({ routineId }) },
    detail: { route: 'GrowthDetails', inMore: true, params: timeline },
  },
  [Type.MEDICINE]: {
    add: { route: 'Medicine', params: (given) => ({ ...form(given), navigateFrom: 'babyDetails' }) },
    detail: { route: 'MedicineDetails', inMore: true, params: record },
  },
  [Type.TEETHING]: {
    add: {
      route: 'TeethingDetails',
      inMore: true,
      params: (given) => ({ activity: typed(given), navigateFrom: 'timeline', routineId: given.routineId }),
    },
    detail: { route: 'TeethingDetails', inMore: true, params: ({ activity }) => ({ activity }) },
  },
  [Type.TEMPERATURE]: {
    add: { route: 'Temperature', params: form },
    detail: { route: 'TemperatureDetails', inMore: true, params: shown },
  },
  [Type.VACCINATION]: {
    add: { route: 'SelectedVaccinationAgainstScreen', params: form },
    detail: { route: 'Vaccination', inMore: true, params: record },
  },
  [Type.MILESTONE]: {
    add: { route: 'MilestoneDetailsEdit', params: form },
    detail: { route: 'MilestoneDetails', params: record },
  },
  [Type.OTHER]: {
    timer: { key: OTHER_TIMER_DATA, refusal: 'activity.addOtherErrormsg' },
    add: {
      route: 'OthersActivity',
      params: ({ slug, subType, routineId, now }) => ({
        activityData: { slug: subType || slug, activity_type: slug },
        routineId,
        selectedDate: now,
      }),
    },
  },
  [Type.MEMORIES]: {
    add: { route: 'Memories_Add_Edit', params: nothing },
    detail: { route: 'Memories', params: nothing },
  },
  [Type.SYMPTOMS]: {
    add: {
      route: 'AddSymptoms',
      params: ({ routineId, now }) => ({ routineId, navigateFrom: 'Baby_Schedule', selectedDate: now }),
    },
    detail: { route: 'SymptomsDetail', inMore: true, params: (given) => ({ activityData: typed(given) }) },
  },
  [Type.APPOINTMENT]: {
    detail: { route: 'APPOINTMENTS_HOME', params: (given) => ({ activity: typed(given) }) },
  },
};

const otherDetail = ({ subType = '', activity }: Given): Page => ({
  route: navigateToScreenName(subType),
  inMore: true,
  params: () => ({ activityData: activity, title: (activity as { title?: string }).title }),
});

/** Opens the form or the details of an activity for a baby, or says that its timer is already running. */
export function openActivity(slug: string, mode: 'add' | 'detail', context: Context = {}) {
  const { babyDetails, subType, link } = context;
  const row = ACTIVITIES[wordOf(slug)];
  const activity = context.activity ?? { slug, activity_type: slug };
  const given: Given = { slug, subType, activity, routineId: context.routineId || null, now: new Date().toISOString() };
  const page = mode === 'detail' && slug === Type.OTHER ? otherDetail(given) : row?.[mode];
  if (!page) return;
  const timer = mode === 'add' ? row?.timer : undefined;
  const goesOn = link?.sleepTime !== undefined || (timer?.resumes && link?.values.isFromNotification === 'true');
  if (timer && babyDetails && !goesOn && getLocalTimerData(babyDetails.id, timer.key)?.isRunning) {
    return alertBox(localize(timer.refusal));
  }
  const asked = link && {
    activityData: { slug },
    title: slug === Type.SLEEP ? LOG_SLEEP : undefined,
    widgetDeepLinkData: link.values,
    sleepTime: link.sleepTime,
  };
  const params = { babyDetails, ...(mode === 'add' && asked ? asked : page.params(given)) };
  if (page.inMore) navigateInMore(page.route, params);
  else navigate(page.route, params);
}
