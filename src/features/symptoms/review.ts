import { FAQ_MODULE } from '@contract/codes';
import { symptomWords } from '@/features/activities/words';
import { type Newest, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { BTActivityTypeEnum } from '@/foundation/enums';

const newest: Newest<'symptoms'> = ({ symptoms, endDate }, reader) => ({
  title: 'activity.title.symptomsRecorded',
  text: symptomWords(symptoms.symptoms),
  line: when(endDate, reader),
  sides: [],
});

export const symptomsReview: ReviewKind = {
  help: FAQ_MODULE.HEALTH_TRACKING,
  activity: BTActivityTypeEnum.SYMPTOMS,
  newest,
};
