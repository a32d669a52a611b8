import { ACTIVITY_TYPE, FEED_TYPE } from '@contract/codes';
import type { Activity, ActivitySummary, GrowthPercentile } from '@contract/types';
import { chosen, degrees, grown, type Reader } from '@/features/activities/describe';
import { modeListData, optionText, rashList, titleList } from '@/features/activities/options';
import { termText } from '@/features/activities/terms';
import { listTeeths, teethKeyOf } from '@/features/teething/teeth';
import {
  differenceInTime,
  lastRecordTodayDate,
  secondsConvertToMinutes,
  secondsToMinutesOnly,
  timeAgoFromNow,
} from '@/foundation/dates';
import { currentLanguage, localize } from '@/foundation/texts';
import { lasted, rowsOf, volume } from './trends';

/** The newest record of an activity, as its card says it. */
interface LastRecord {
  /** Key of what was done. */
  title: string;
  /** Amounts with their units: "1 hrs 5 min". */
  amount?: string;
  /** What is no amount. */
  text?: string;
  /** A key of `images`, beside the text. */
  picture?: string;
  line: string;
  sides: { value?: string; label: string /** A dot of this colour. */; dot?: string }[];
}

export interface Background extends Reader {
  now: Date;
  /** The timer of a new sleep runs. */
  isAsleep?: boolean;
  summary?: ActivitySummary;
  /** Growth: "height", "weight" or "head". */
  subType?: string;
  /** The record before it. */
  previous?: Activity;
}
type View = (record: Activity, background: Background) => LastRecord;

const HOUR = 3600;
const DAY = 24 * HOUR;
const NONE = '-';

const title = (name: string) => `activity.title.${name}`;
const common = (name: string) => `activity.activityCommon.${name}`;
const when = (date: string, { units }: Reader) => lastRecordTodayDate(date, 'ddd, DD-MMM-YYYY', units, false);
const duration = (seconds = 0) => secondsConvertToMinutes(seconds, seconds < HOUR).trim();

const nursing: View = ({ feeding, endDate }, reader) => {
  const feed = feeding?.feedType === FEED_TYPE.NURSING ? feeding.nursing : undefined;
  const side = (seconds?: number) => (seconds ? secondsToMinutesOnly(seconds) : NONE);
  return {
    title: title('nursed'),
    amount: duration(feed?.duration),
    line: when(endDate, reader),
    sides: [
      { value: side(feed?.leftBreastDuration), label: common('left') },
      { value: side(feed?.rightBreastDuration), label: common('right') },
    ],
  };
};

const bottle: View = ({ feeding, endDate }, reader) => {
  const { amount = 0, amountUnit = '' } = feeding?.feedType === FEED_TYPE.BOTTLE ? feeding.bottle : {};
  return {
    title: title('bottleFed'),
    amount: volume(ACTIVITY_TYPE.FEEDING, amount, amountUnit, reader),
    line: when(endDate, reader),
    sides: [],
  };
};

const solids: View = ({ feeding, endDate }, reader) => ({
  title: title('solidsFed'),
  text: feeding?.feedType === FEED_TYPE.SOLIDS ? feeding.solids.foodItems[0]?.name : undefined,
  line: when(endDate, reader),
  sides: [],
});

/** Parents count the minutes until the next nap; after a day they don't. */
function awakeFor(endDate: string, now: Date) {
  const seconds = Math.max(0, differenceInTime(endDate, now));
  return seconds < DAY ? lasted(seconds - (seconds % 60)) : timeAgoFromNow(endDate, true);
}

const sleep: View = ({ sleep, startDate, endDate }, reader) => ({
  title: title('slept'),
  amount: duration(sleep?.duration),
  line: when(startDate, reader),
  sides: reader.isAsleep ? [] : [{ value: awakeFor(endDate, reader.now), label: common('awakeFor') }],
});

const diaper: View = ({ diaper, endDate }) => {
  const { type, color: dot, skinRash } = diaper ?? {};
  const rash = skinRash && { value: chosen(rashList, skinRash), label: 'label.rash', dot };
  return {
    title: title('diaperChanged'),
    text: chosen(titleList, type).toUpperCase(),
    picture: type,
    line: timeAgoFromNow(endDate),
    sides: rash ? [rash] : dot ? [{ label: 'label.color', dot }] : [],
  };
};

const pumping: View = ({ pumping, endDate }, reader) => {
  const milk = (amount?: number) => volume(ACTIVITY_TYPE.PUMPING, amount, pumping?.amountUnit ?? '', reader);
  return {
    title: title('pumped'),
    amount: milk(pumping?.amount),
    line: timeAgoFromNow(endDate),
    sides: [
      { value: milk(pumping?.leftBreastAmount), label: common('left') },
      { value: milk(pumping?.rightBreastAmount), label: common('right') },
    ],
  };
};

const temperature: View = ({ temperature, startDate }, reader) => {
  const [row] = rowsOf(reader.summary?.results);
  const highest = Number(row?.max_temperature ?? 0);
  return {
    title: title('tempRecorded'),
    amount: degrees(temperature, reader),
    line: when(startDate, reader),
    sides: [
      { value: optionText(modeListData, temperature?.mode) ?? temperature?.mode, label: 'label.mode' },
      {
        // The server's sums come in Fahrenheit.
        value: degrees({ temperature: highest, unit: 'f', mode: '', symptoms: [] }, reader) || NONE,
        label: 'label.maxTemp',
      },
    ],
  };
};

const FIELDS = { height: 'height', weight: 'weight' } as const;

/** "p3" as "3rd"; other languages leave the number as it is. */
export function ordinal(percentile = '') {
  const value = percentile.replace(/p/g, '');
  const number = Number.parseInt(value, 10);
  if (Number.isNaN(number)) return NONE;
  if (currentLanguage() !== 'en') return value;
  const isTeen = Math.floor((number % 100) / 10) === 1;
  return value + ((!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th');
}

const growth: View = ({ growth, startDate, endDate }, reader) => {
  const { subType = '', previous, summary } = reader;
  const field: keyof GrowthPercentile = FIELDS[subType as keyof typeof FIELDS] ?? 'headCircumference';
  const now = grown(growth, field, reader);
  const before = previous && grown(previous.growth, field, reader);
  const change = Number.parseFloat(now || '0') - Number.parseFloat(before || '0');
  const direction = !before || !change ? 'change' : change > 0 ? 'gain' : 'loss';
  return {
    title: title('growthRecorded'),
    amount: now || '0',
    line: when(endDate || startDate, reader),
    sides: [
      { value: ordinal(summary?.percentile?.[field]), label: common('percentile') },
      { value: before ? change.toFixed(2) : NONE, label: common(direction) },
    ],
  };
};

const symptoms: View = ({ symptoms, endDate }, reader) => ({
  title: title('symptomsRecorded'),
  text: termText(symptoms?.symptoms[0]),
  line: when(endDate, reader),
  sides: [],
});

const teething: View = ({ teething, endDate }) => {
  const { tooth = '', position = '', direction = '' } = teething ?? {};
  return {
    title: title('teethed'),
    text: localize(listTeeths[teethKeyOf(tooth, position, direction)]?.display_name ?? ''),
    line: timeAgoFromNow(endDate),
    sides: [],
  };
};

const other: View = ({ other, startDate }, reader) => ({
  title: title('otherActivityRecorded'),
  amount:
    !other?.duration && other?.amount
      ? `${other.amount} ${localize(other.amountUnit ?? '')}`
      : duration(other?.duration),
  line: when(startDate, reader),
  sides: [],
});

const VIEWS: Record<string, View | undefined> = {
  [FEED_TYPE.NURSING]: nursing,
  [FEED_TYPE.BOTTLE]: bottle,
  [FEED_TYPE.SOLIDS]: solids,
  [ACTIVITY_TYPE.SLEEP]: sleep,
  [ACTIVITY_TYPE.DIAPER]: diaper,
  [ACTIVITY_TYPE.PUMPING]: pumping,
  [ACTIVITY_TYPE.TEMPERATURE]: temperature,
  [ACTIVITY_TYPE.GROWTH]: growth,
  [ACTIVITY_TYPE.SYMPTOMS]: symptoms,
  [ACTIVITY_TYPE.TEETHING]: teething,
  [ACTIVITY_TYPE.OTHER]: other,
};

export const lastRecordOf = (record: Activity, background: Background) =>
  VIEWS[record.feeding?.feedType ?? record.activityType]?.(record, background);
