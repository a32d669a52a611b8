import { SLEEP_PLACE } from '@contract/codes';

export const fallASleepType = [
  { title: SLEEP_PLACE.OWN_BED, translationKey: 'enum.fallASleepType.on_own_bed' },
  { title: SLEEP_PLACE.IN_ARMS, translationKey: 'enum.fallASleepType.in_arms' },
  { title: SLEEP_PLACE.NURSING, translationKey: 'enum.fallASleepType.nursing' },
  { title: SLEEP_PLACE.NEXT_TO_CARER, translationKey: 'enum.fallASleepType.next_to_carer' },
];
