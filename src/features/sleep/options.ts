import { SLEEP_PLACE } from '@contract/codes';

export const fallASleepType = [
  { id: 1, title: SLEEP_PLACE.OWN_BED, translationKey: 'enum.fallASleepType.on_own_bed', isSelected: false },
  { id: 2, title: SLEEP_PLACE.IN_ARMS, translationKey: 'enum.fallASleepType.in_arms', isSelected: false },
  { id: 3, title: SLEEP_PLACE.NURSING, translationKey: 'enum.fallASleepType.nursing', isSelected: false },
  { id: 4, title: SLEEP_PLACE.NEXT_TO_CARER, translationKey: 'enum.fallASleepType.next_to_carer', isSelected: false },
];
