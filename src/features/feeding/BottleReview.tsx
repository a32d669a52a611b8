import { FEED_TYPE } from '@contract/codes';
import type { Activity } from '@contract/types';
import { AmountChart } from '@/features/activityDetails/AmountChart';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import type { Review } from '@/features/activityDetails/useActivityDetails';

const drunk = ({ feeding }: Partial<Activity>) =>
  feeding?.feedType === FEED_TYPE.BOTTLE
    ? { value: feeding.bottle.amount, unit: feeding.bottle.amountUnit }
    : undefined;

/** What the review of feeding shows of bottles. */
export const BottleReview = ({ review }: { review: Review }) => (
  <>
    <LastRecordCard review={review} />
    <AmountChart review={review} amountOf={drunk} />
    <Trends review={review} />
  </>
);
