import { z } from 'zod';
import { iso } from './common';

export const scheduleQuery = z.object({ startDate: iso, endDate: iso });
