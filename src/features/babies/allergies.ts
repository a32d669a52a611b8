import { ALLERGY_TYPE, HEALTH_INFO_TYPE } from '@contract/codes';
import type { HealthInfo } from '@contract/family';
import { SUBSTANCES } from '@contract/rules/substances';
import type { Id } from '@contract/types';
import { foodText } from '@/foundation/foods';
import { call } from '@/foundation/store/call';
import { useQuery } from '@/foundation/store/useQuery';
import { currentLanguage } from '@/foundation/texts';

/** The device keeps it: a warning must not wait for a connection. */
export const getHealthInfo = call(
  'ALLERGIES/GET_HEALTH_INFO',
  'GET /patient-tracking/patient/health-info/{patientId}',
  { isKept: true },
);

export function useAllergyEntries(patientId: Id): HealthInfo[] {
  const { data = [] } = useQuery(getHealthInfo, { patientId });
  return data.filter(({ type }) => type === HEALTH_INFO_TYPE.ALLERGY);
}

/** The names of what a baby is allergic to, wherever the family has put them: milk may stand among "others". */
export const useAllergies = (patientId: Id): string[] => useAllergyEntries(patientId).map(({ name }) => name);

/** In the reader's language, whichever it was entered in. */
export function allergenText(name: string, kind: string) {
  if (kind === ALLERGY_TYPE.FOOD) return foodText(name);
  const [english, hindi] = SUBSTANCES.find((names) => names.slice(0, 2).includes(name)) ?? [];
  return (currentLanguage() === 'hi' ? hindi : english) ?? name;
}
