import { z } from 'zod';
import type { PdfLink } from './types';

export const resetVaccinationsBody = z.object({ region: z.string().max(100) });

export interface VaccinationCalls {
  'POST /patient-tracking/activity/vaccination/{patientId}/resetVaccinations': {
    data: z.infer<typeof resetVaccinationsBody>;
    answer: boolean;
  };
  'GET /patient-tracking/activity/download/vaccination-schedule/{patientId}': { answer: PdfLink };
}
