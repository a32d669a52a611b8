import { type Newest, title } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { timeAgoFromNow } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { toothName } from './activity';

const newest: Newest = ({ teething, endDate }, { now }) => ({
  title: title('teethed'),
  text: toothName(teething),
  line: timeAgoFromNow(endDate, now),
  sides: [],
});

export const teethingReview: ReviewKind = { activity: BTActivityTypeEnum.TEETHING, newest };
