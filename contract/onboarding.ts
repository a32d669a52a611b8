import { z } from 'zod';
import { PLATFORM } from './codes';
import type { Done } from './types';

export const onBoardedBody = z.object({ os: z.enum(PLATFORM) });

export interface OnboardingCalls {
  'POST /user/markOnBoarded': { data: z.infer<typeof onBoardedBody>; answer: Done };
}
