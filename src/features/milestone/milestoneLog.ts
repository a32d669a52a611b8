import { ACTIVITY_STATUS, ACTIVITY_TYPE, MILESTONE_STATUS, type MilestoneStatus } from '@contract/codes';
import type { Milestone } from '@contract/milestones';
import type { Iso } from '@contract/types';
import type { LogKind } from '@/features/activityLog/log';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { submitMilestone } from './calls';

interface MilestoneValues {
  status: MilestoneStatus;
  /** When it was reached: the day counts. */
  date: Iso;
}

const isReached = ({ status }: MilestoneValues) => status === MILESTONE_STATUS.REACHED;

/** `visit` is the start of the visit to a doctor during which it is logged. */
export const milestoneLog = ({ id }: Pick<Milestone, 'id'>, visit?: Iso): LogKind<MilestoneValues> => ({
  slug: BTActivityTypeEnum.MILESTONE,
  subject: id,
  save: submitMilestone,
  texts: {
    add: 'activity.logMilestone',
    edit: 'activity.editMilestoneLog',
    saved: 'success.mileStoneActivityAdded',
  },
  start: (at, record) => ({
    status: record?.milestone?.status ?? MILESTONE_STATUS.REACHED,
    // "Not yet" was said on another day than the one on which it is reached.
    date: record?.milestone?.status === MILESTONE_STATUS.REACHED ? record.startDate : at,
  }),
  trifles: ['date'],
  hasPhotos: isReached,
  toRecord: (values) => ({
    activityType: ACTIVITY_TYPE.MILESTONE,
    startDate: isReached(values) ? values.date : (visit ?? new Date().toISOString()),
    status: isReached(values) ? ACTIVITY_STATUS.COMPLETED : ACTIVITY_STATUS.NOT_COMPLETE,
    milestone: { milestoneId: id, status: values.status },
  }),
  isParty: ({ milestone }) => milestone?.status === MILESTONE_STATUS.REACHED,
  visit: 'milestoneParamData',
});
