import { FEED_TYPE, type FeedType } from '@contract/codes';
import type { Id } from '@contract/types';
import { useSelector } from 'react-redux';
import { useActivityTimer } from '@/features/timers/useActivityTimer';
import { answerTo, questionOf } from '@/foundation/store/answers';
import { getLastFeed, lastFeedOf } from './calls';
import { feedTypeOf } from './options';

/** The kind of feed that is on the timer, or came last; nothing until that is known. */
export function useLastKind(babyId: Id): FeedType | undefined {
  const { isRunning, isWaiting } = useActivityTimer('nursing', babyId);
  const { data } = useSelector(answerTo<{ results: { feeding?: { feedType: FeedType } }[] }>(ask(babyId)));
  if (isRunning || isWaiting) return FEED_TYPE.NURSING;
  return data && (feedTypeOf(data.results[0]?.feeding?.feedType) ?? FEED_TYPE.NURSING);
}

const ask = (babyId: Id) => questionOf(getLastFeed, lastFeedOf(babyId));
