import type { Activity } from '@contract/activities';
import { FEED_TYPE, type FeedType } from '@contract/codes';
import type { Id, Page } from '@contract/types';
import { useSelector } from 'react-redux';
import { useActivityTimer } from '@/features/timers/useActivityTimer';
import { answerTo, questionOf } from '@/foundation/store/answers';
import { getLastFeed, lastFeedOf } from './calls';
import { feedTypeOf } from './options';

const lastKnown = (babyId: Id, kind?: FeedType) =>
  answerTo<Pick<Page<Activity>, 'results'>>(questionOf(getLastFeed, lastFeedOf(babyId, kind)));

/** The kind of feed that is on the timer, or came last; nothing until that is known. */
export function useLastKind(babyId: Id): FeedType | undefined {
  const { isRunning, isWaiting } = useActivityTimer('nursing', babyId);
  const { data } = useSelector(lastKnown(babyId));
  if (isRunning || isWaiting) return FEED_TYPE.NURSING;
  return data && (feedTypeOf(data.results[0]?.feeding?.feedType) ?? FEED_TYPE.NURSING);
}

/** Whoever nurses finds the timer, also after a bottle. A baby that was never nursed needs none. */
export function useUsualKind(babyId: Id): FeedType {
  const last = useLastKind(babyId);
  const nursed = useSelector(lastKnown(babyId, FEED_TYPE.NURSING)).data?.results;
  return last === FEED_TYPE.BOTTLE && nursed?.length === 0 ? FEED_TYPE.BOTTLE : FEED_TYPE.NURSING;
}
