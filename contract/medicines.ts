import { z } from 'zod';
import { iso } from './common';
import type { Dose } from './types';

export const scheduleQuery = z.object({ startDate: iso, endDate: iso });

export interface MedicineCalls {
  'GET /patient-tracking/btmedicine/{patientId}/medicine-schedule': {
    data: z.infer<typeof scheduleQuery>;
    answer: { results: Dose[]; totalCount: number };
  };
}
