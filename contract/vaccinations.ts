import { z } from 'zod';

export const resetVaccinationsBody = z.object({ region: z.string().max(100) });
