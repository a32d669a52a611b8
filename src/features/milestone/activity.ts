import type { Activity } from '@contract/activities';
import type { Milestone } from '@contract/milestones';
import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { doneOrChanged, isCompleted, joined, linesOf } from '@/features/activities/words';
import { decodeHtmlEntities } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

/** The first milestone of all; its title names the baby itself. */
const isBirth = ({ details }: Activity) => (details as Milestone | undefined)?.bornMilestone === true;
const titleOf = (record: Activity) =>
  isBirth(record) ? localize('activity.babyIsBorn') : record.milestone?.milestone?.title;

export const milestone: ActivityKind = {
  colors: { milestone: colors.reddishOrange },
  isRare: true,

  add: () => page('MilestoneDetailsEdit'),
  detail: () => page('MilestoneDetails'),
  edit: (record) => pageToEdit('MilestoneDetailsEdit', record),
  // That the baby was born is not for anybody to change.
  mayEdit: (record) => !isBirth(record),
  mayDelete: (record) => !isBirth(record),

  describe(record) {
    const title = titleOf(record);
    return {
      title: joined(localize('common.milestone'), localize(isCompleted(record) ? 'label.reached' : 'label.notReached')),
      lines: title ? linesOf(decodeHtmlEntities(title)) : [],
    };
  },
  atHome: {
    labels: ['babySchedule.lastReached', 'babySchedule.on'],
    lines: (record, _, now) => doneOrChanged(record, 'babySchedule.lastReached', titleOf(record), now),
  },
};
