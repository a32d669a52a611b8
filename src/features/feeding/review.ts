import { FEED_TYPE, type FeedType, VOLUME_UNIT } from '@contract/codes';
import type { Compared, Trends } from '@/features/activities/register';
import { amountText } from '@/features/activities/words';
import {
  least,
  meanMilk,
  milk,
  mlText,
  most,
  type Newest,
  NONE,
  sum,
  time,
  trend,
  when,
} from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { secondsToMinutes } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { foodText } from '@/foundation/foods';

// Each kind of feed has a review of its own.

const nursed: Newest<'feeding'> = ({ feeding, endDate }, reader) => {
  const feed = feeding.feedType === FEED_TYPE.NURSING ? feeding.nursing : undefined;
  const side = (seconds?: number) => (seconds ? secondsToMinutes(seconds) : NONE);
  return {
    title: 'activity.title.nursed',
    amount: secondsToMinutes(feed?.duration),
    line: when(endDate, reader),
    sides: [
      { value: side(feed?.leftBreastDuration), label: 'activity.activityCommon.left' },
      { value: side(feed?.rightBreastDuration), label: 'activity.activityCommon.right' },
    ],
  };
};

const nursingTrends: Trends = ([row = {}]) => {
  const [left, right] = [row.nursing_left_duration, row.nursing_right_duration].map(Number);
  const average = (left! + right!) / (left && right ? 2 : 1);
  return [
    trend('left', 'left', left ? secondsToMinutes(left) : NONE),
    trend('right', 'right', right ? secondsToMinutes(right) : NONE),
    trend('averageSide', 'avgDuration', average ? secondsToMinutes(average) : NONE),
    trend('sessions', 'avg', row.count || NONE),
  ];
};

const bottleFed: Newest<'feeding'> = ({ feeding, endDate }, reader) => {
  const { amount: value = 0, amountUnit: unit = VOLUME_UNIT.ML } =
    feeding.feedType === FEED_TYPE.BOTTLE ? feeding.bottle : {};
  return {
    title: 'activity.title.bottleFed',
    amount: amountText({ value, unit }, reader),
    line: when(endDate, reader),
    sides: [],
  };
};

const bottleTrends: Trends = (rows, reader) => {
  const amount = mlText(reader);
  return [
    trend('min', 'min', amount(least(rows, 'min_bottle_amount'))),
    trend('max', 'max', amount(most(rows, 'max_bottle_amount'))),
    trend('average', 'avgDuration', meanMilk(reader)(sum(rows, 'bottle_amount') / sum(rows, 'bottle_count'))),
    trend('sessions', 'bottle_session', sum(rows, 'count')),
  ];
};

const solidsFed: Newest<'feeding'> = ({ feeding, endDate }, reader) => {
  const foods = feeding.feedType === FEED_TYPE.SOLIDS ? feeding.solids.foodItems : [];
  const first = foods.find(({ amount }) => amount);
  return {
    title: 'activity.title.solidsFed',
    text: first && foodText(first.name),
    line: when(endDate, reader),
    sides: [],
  };
};

const about = (subType: FeedType) => ({
  activity: BTActivityTypeEnum.FEEDING,
  subType,
  helpTopic: subType,
  called: `enum.feedingOptionList.${subType}`,
});

/** By kind: the tabs of the review. */
export const feedingReviews: Record<FeedType, ReviewKind> = {
  nursing: { ...about(FEED_TYPE.NURSING), newest: nursed, trends: nursingTrends },
  bottle: { ...about(FEED_TYPE.BOTTLE), newest: bottleFed, trends: bottleTrends },
  solids: { ...about(FEED_TYPE.SOLIDS), newest: solidsFed },
};

export const feedsCompared: Compared[] = [
  {
    subType: FEED_TYPE.NURSING,
    figure: (rows) => sum(rows, 'nursing_left_duration') + sum(rows, 'nursing_right_duration'),
    inWords: time,
    trends: nursingTrends,
  },
  {
    subType: FEED_TYPE.BOTTLE,
    figure: (rows) => sum(rows, 'bottle_amount'),
    inWords: milk,
    trends: bottleTrends,
  },
  { subType: FEED_TYPE.SOLIDS },
];
