import { ACTIVITY_STATUS, ACTIVITY_TYPE, type ActivityTypeCode, FEED_TYPE, typeOf } from '@contract/codes';
import type { Activity, ActivityType } from '@contract/types';
import { chosen, degrees, grown, measure, milestoneTitle, type Reader } from '@/features/activities/describe';
import { bottleTypes, modeListData, titleList } from '@/features/activities/options';
import { termText } from '@/features/activities/terms';
import { isGroup } from '@/features/activities/useActivityTypes';
import { activityVisual } from '@/features/activities/visual';
import { listTeeths, teethKeyOf } from '@/features/teething/teeth';
import {
  differenceInDay,
  differenceInHour,
  differenceInTime,
  formatDate,
  secondsConvertToMinutes,
} from '@/foundation/dates';
import { capitalizeFirstLetter, decodeHtmlEntities } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

/** The key of a label, and what is known of it. */
export type Line = [label: string, value: string];

interface Kind {
  /** Labels of a baby that has no such record. */
  labels: [string, string];
  /** In hours: what is older says nothing about now. */
  staleAfter?: number;
  lines: (record: Activity, reader: Reader, now: Date) => [Line, Line];
}

const DAY = 24;
const MINUTE = 60;

const lasted = (seconds = 0) => secondsConvertToMinutes(seconds, seconds < MINUTE, false).trim();

/** "35 m ago", "2 h 10 m ago": exact enough to tell when the next feed is due. */
export function ago(date: string, now: Date) {
  const days = differenceInDay(date, now);
  if (days > 30) return formatDate(date);
  if (days > 0) return localize('dashBoard.daysAgo', { count: days });
  const seconds = differenceInTime(date, now);
  return seconds < MINUTE ? localize('dashBoard.justNow') : localize('dashBoard.ago', { time: lasted(seconds) });
}
const isDone = ({ status }: Activity) => status === ACTIVITY_STATUS.COMPLETED;

/** Given or reached; or only looked at and changed since. */
const planned = (record: Activity, label: string, title: string | undefined, now: Date): [Line, Line] => [
  [isDone(record) ? label : 'babySchedule.updated', decodeHtmlEntities(title)],
  ['babySchedule.on', ago(isDone(record) ? record.startDate : record.updatedDate, now)],
];

const KINDS: Record<ActivityTypeCode, Kind> = {
  feeding: {
    labels: ['babySchedule.lastFed', 'enum.feedingOptionList.nursing'],
    staleAfter: DAY + 1,
    lines({ feeding, startDate }, reader, now) {
      const fed: Line = ['babySchedule.lastFed', ago(startDate, now)];
      if (feeding?.feedType === FEED_TYPE.BOTTLE) {
        const { amount, amountUnit, type } = feeding.bottle;
        const volume = measure(ACTIVITY_TYPE.FEEDING, amount, amountUnit, reader);
        return [fed, ['enum.feedingOptionList.bottle', volume || chosen(bottleTypes, type)]];
      }
      if (feeding?.feedType === FEED_TYPE.SOLIDS) {
        const count = feeding.solids?.foodItems?.length ?? 0;
        return [fed, ['enum.feedingOptionList.solids', localize('dashBoard.foods', { count })]];
      }
      return [fed, ['enum.feedingOptionList.nursing', lasted(feeding?.nursing?.duration)]];
    },
  },
  sleep: {
    labels: ['babySchedule.awoke', 'label.duration'],
    staleAfter: 8 * DAY,
    lines: ({ sleep, endDate }, _, now) => [
      ['babySchedule.awoke', ago(endDate, now)],
      ['label.duration', lasted(sleep?.duration)],
    ],
  },
  diaper: {
    labels: ['babySchedule.lastChanged', 'label.type'],
    staleAfter: 7 * DAY,
    lines: ({ diaper, endDate }, _, now) => [
      ['babySchedule.lastChanged', ago(endDate, now)],
      ['label.type', chosen(titleList, diaper?.type)],
    ],
  },
  pumping: {
    labels: ['babySchedule.lastPumped', 'babySchedule.total'],
    lines: ({ pumping, endDate }, reader, now) => [
      ['babySchedule.lastPumped', ago(endDate, now)],
      ['babySchedule.total', measure(ACTIVITY_TYPE.PUMPING, pumping?.amount, pumping?.amountUnit ?? '', reader)],
    ],
  },
  growth: {
    labels: ['dashBoard.size', 'babySchedule.on'],
    lines({ growth, startDate }, reader, now) {
      const measured = (['height', 'weight', 'headCircumference'] as const)
        .map((measure) => grown(growth, measure, reader))
        .filter(Boolean);
      return [
        ['dashBoard.size', measured.slice(0, 2).join(', ')],
        ['babySchedule.on', measured.length ? ago(startDate, now) : ''],
      ];
    },
  },
  medicine: {
    labels: ['babySchedule.lastTaken', 'babySchedule.at'],
    staleAfter: 7 * DAY,
    lines: ({ medicine, startDate, status }, _, now) => [
      [
        status === ACTIVITY_STATUS.NOT_COMPLETE ? 'common.skipped' : 'babySchedule.lastTaken',
        medicine?.btMedicine?.medicine?.name ?? medicine?.btMedicine?.medicineName ?? '',
      ],
      ['babySchedule.at', ago(startDate, now)],
    ],
  },
  milestone: {
    labels: ['babySchedule.lastReached', 'babySchedule.on'],
    lines: (record, _, now) => planned(record, 'babySchedule.lastReached', milestoneTitle(record), now),
  },
  vaccination: {
    labels: ['babySchedule.lastGiven', 'babySchedule.on'],
    staleAfter: 8 * DAY,
    lines: (record, _, now) => planned(record, 'babySchedule.lastGiven', record.vaccination?.vaccination?.title, now),
  },
  symptoms: {
    labels: ['babySchedule.lastRecorded', 'babySchedule.on'],
    lines: ({ symptoms, startDate }, _, now) => [
      ['babySchedule.lastRecorded', termText(symptoms?.symptoms?.[0])],
      ['babySchedule.on', ago(startDate, now)],
    ],
  },
  teething: {
    labels: ['babySchedule.eruption', 'babySchedule.on'],
    lines({ teething, startDate }, _, now) {
      const { tooth = '', position = '', direction = '' } = teething ?? {};
      return [
        [
          'babySchedule.eruption',
          capitalizeFirstLetter(localize(listTeeths[teethKeyOf(tooth, position, direction)]?.display_name ?? '')),
        ],
        ['babySchedule.on', ago(startDate, now)],
      ];
    },
  },
  temperature: {
    labels: ['babySchedule.lastReading', 'babySchedule.on'],
    staleAfter: 2 * DAY + 1,
    lines({ temperature, startDate }, reader, now) {
      const place = temperature?.mode && chosen(modeListData, temperature.mode);
      return [
        [place || 'babySchedule.lastReading', degrees(temperature, reader)],
        ['babySchedule.on', ago(startDate, now)],
      ];
    },
  },
  other: {
    labels: ['label.totalDuration', 'babySchedule.on'],
    lines(record, _, now) {
      const seconds = differenceInTime(record.startDate, record.endDate || now);
      return [
        seconds ? ['label.totalDuration', lasted(seconds)] : ['label.type', activityVisual(record).name],
        ['babySchedule.on', ago(record.startDate, now)],
      ];
    },
  },
};

/** What the home screen tells of an activity: when it was last, and the one thing worth knowing about it. */
export function linesOf(slug: string, latest: Activity[] = [], reader: Reader, now: Date): Line[] {
  const type = typeOf(slug) as ActivityTypeCode;
  const { labels, staleAfter = Number.POSITIVE_INFINITY, lines } = KINDS[type] ?? KINDS.other;
  const record = latest.find((one) => typeOf(one.activityType) === type);
  const isRecent = record && differenceInHour(record.startDate, now) < staleAfter;
  return isRecent ? lines(record, reader, now) : labels.map((label) => [label, '']);
}

const IN_BOXES = 4;

/** The strip begins with what the first page of boxes doesn't show. */
export function shortcutsOf(active: ActivityType[], hasRoutines: boolean) {
  const types = active.filter((type) => !isGroup(type));
  return hasRoutines ? types : [...types.slice(IN_BOXES), ...types.slice(0, IN_BOXES)];
}
