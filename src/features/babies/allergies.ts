import { type AllergyType, HEALTH_INFO_TYPE } from '@contract/codes';
import type { Id } from '@contract/types';
import { call } from '@/foundation/store/call';
import { useQuery } from '@/foundation/store/useQuery';

/** The device keeps it: a warning must not wait for a connection. */
export const getHealthInfo = call(
  'ALLERGIES/GET_HEALTH_INFO',
  'GET /patient-tracking/patient/health-info/{patientId}',
  { isKept: true },
);

/** The names of what a baby is allergic to: all, or those among foods or medicines. */
export function useAllergies(patientId: Id, kind?: AllergyType): string[] {
  const { data = [] } = useQuery(getHealthInfo, { patientId });
  return data
    .filter(({ type, subType }) => type === HEALTH_INFO_TYPE.ALLERGY && (!kind || subType === kind))
    .map(({ name }) => name);
}
