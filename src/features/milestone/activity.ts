import type { Activity } from '@contract/activities';
import { MILESTONE_STATUS } from '@contract/codes';
import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { doneOrChanged, isCompleted, joined, linesOf } from '@/features/activities/words';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { milestoneTitle } from './words';

/** The first milestone of all. */
const isBirth = ({ milestone }: Activity<'milestone'>) => milestone.milestone.bornMilestone === true;
const titleOf = ({ milestone }: Activity<'milestone'>) => milestoneTitle(milestone.milestone);

function stateOf(record: Activity<'milestone'>) {
  if (isCompleted(record)) return localize('label.reached');
  return localize(record.milestone.status === MILESTONE_STATUS.NOT_SURE ? 'label.notSure' : 'label.notReached');
}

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
      title: joined(localize('common.milestone'), stateOf(record)),
      beside: stateOf(record),
      lines: linesOf(titleOf(record)),
    };
  },
  atHome: {
    labels: ['babySchedule.lastReached', 'babySchedule.on'],
    lines: (record, reader, now) => doneOrChanged(record, ['babySchedule.lastReached', titleOf(record)], reader, now),
  },
};
