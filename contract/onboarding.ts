import { z } from 'zod';
import { PLATFORM } from './codes';

export const onBoardedBody = z.object({ os: z.enum(PLATFORM) });
