import { termText } from '@/features/activities/terms';
import { type Newest, title, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { BTActivityTypeEnum } from '@/foundation/enums';

const newest: Newest = ({ symptoms, endDate }, reader) => ({
  title: title('symptomsRecorded'),
  text: termText(symptoms?.symptoms[0]),
  line: when(endDate, reader),
  sides: [],
});

export const symptomsReview: ReviewKind = { activity: BTActivityTypeEnum.SYMPTOMS, newest };
