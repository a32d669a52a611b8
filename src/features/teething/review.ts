import { FAQ_MODULE } from '@contract/codes';
import type { Newest } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { timeAgoFromNow } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { toothName } from './words';

const newest: Newest<'teething'> = ({ teething, endDate }, { now }) => ({
  title: 'activity.title.teethed',
  text: teething && toothName(teething),
  line: timeAgoFromNow(endDate, now),
  sides: [],
});

export const teethingReview: ReviewKind = {
  help: FAQ_MODULE.GROWTH_TRACKING,
  activity: BTActivityTypeEnum.TEETHING,
  newest,
  isOfAllTime: true,
};
