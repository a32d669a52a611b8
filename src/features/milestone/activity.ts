import type { Activity } from '@contract/activities';
import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { doneOrChanged, isCompleted, joined, linesOf } from '@/features/activities/words';
import { decodeHtmlEntities } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

/** The first milestone of all; its title names the baby itself. */
const isBirth = ({ milestone }: Activity<'milestone'>) => milestone.milestone.bornMilestone === true;
const titleOf = (record: Activity<'milestone'>) =>
  isBirth(record) ? localize('activity.babyIsBorn') : record.milestone.milestone.title;

export const milestone: ActivityKind<'milestone'> = {
  colors: { milestone: colors.reddishOrange },
  isRare: true,

  add: () => page('MilestoneDetailsEdit'),
  detail: () => page('MilestoneDetails'),
  edit: (record) => pageToEdit('MilestoneDetailsEdit', record),
  // That the baby was born is not for anybody to change.
  mayEdit: (record) => !isBirth(record),
  mayDelete: (record) => !isBirth(record),

  describe(record) {
    return {
      title: joined(localize('common.milestone'), localize(isCompleted(record) ? 'label.reached' : 'label.notReached')),
      lines: linesOf(decodeHtmlEntities(titleOf(record))),
    };
  },
  atHome: {
    labels: ['babySchedule.lastReached', 'babySchedule.on'],
    lines: (record, _, now) => doneOrChanged(record, 'babySchedule.lastReached', titleOf(record), now),
  },
};
