import type { Day, Id } from '@contract/types';
import { getStartOfday } from '@/foundation/dates';
import { useQuery } from '@/foundation/store/useQuery';
import { getMyActiveMedicinePrescription } from './calls';

/** More than any baby takes: all of them are asked for at once. */
const ALL = 500;

/** Every plan that goes on from that day. */
export const usePlansFrom = (day: Day, patientId: Id | undefined) =>
  useQuery(
    getMyActiveMedicinePrescription,
    patientId ? { data: { patientId, startDate: getStartOfday(day), page: 1, size: ALL, asNeeded: true } } : undefined,
  );
