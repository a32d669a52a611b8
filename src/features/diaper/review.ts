import { DIAPER_TYPE } from '@contract/codes';
import type { Trends } from '@/features/activities/register';
import { chosen } from '@/features/activities/words';
import type { Newest } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { timeAgoFromNow } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colorText, rashList, titleList } from './options';

const newest: Newest<'diaper'> = ({ diaper, endDate }, { now }) => {
  const { type, color: dot, skinRash } = diaper;
  return {
    title: 'activity.title.diaperChanged',
    text: chosen(titleList, type),
    picture: type,
    line: timeAgoFromNow(endDate, now),
    sides: [
      ...(dot ? [{ value: colorText(dot), label: 'label.color', dot }] : []),
      ...(skinRash ? [{ value: chosen(rashList, skinRash), label: 'label.rash' }] : []),
    ],
  };
};

const trends: Trends = (rows) =>
  [DIAPER_TYPE.WET, DIAPER_TYPE.DRY, DIAPER_TYPE.MIXED, DIAPER_TYPE.DIRTY].map((kind) => {
    const count = Number(rows.findLast(({ diaper_type }) => diaper_type === kind)?.count ?? 0);
    const value = localize('activity.activityCommon.times', { count });
    return { label: `enum.diaperTitleList.${kind}`, picture: kind, value };
  });

export const diaperReview: ReviewKind = { activity: BTActivityTypeEnum.DIAPERCHANGE, newest, trends };
