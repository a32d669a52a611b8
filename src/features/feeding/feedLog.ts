import { BTActivityTypeEnum } from '@/foundation/enums';
import { submitFeedingRecord } from './calls';

/** What the logs of all kinds of feed have in common. */
export const feedLog = {
  slug: BTActivityTypeEnum.FEEDING,
  save: submitFeedingRecord,
  texts: {
    add: 'label.logFeeding',
    edit: 'label.editFeedingLog',
    saved: 'success.feedingActivityAdded',
  },
};
