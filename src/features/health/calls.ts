import { call } from '@/foundation/store/call';

/** One page of the catalogue of conditions. */
export const getMedicalHistoryTaxonomy = call(
  'MEDICAL_HISTORY/GET_MEDICAL_RECORD_HISTORY',
  'GET /common/taxonomy/{name}',
);
