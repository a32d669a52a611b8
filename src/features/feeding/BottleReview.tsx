import { AmountChart } from '@/features/activityDetails/AmountChart';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { drunk } from './bottleLog';

/** What the review of feeding shows of bottles. */
export const BottleReview = ({ review }: { review: Review }) => (
  <>
    <LastRecordCard review={review} />
    <AmountChart review={review} amountOf={drunk} />
    <Trends review={review} />
  </>
);
