import { z } from 'zod';
import { draft, flag, id, optional, paging, text } from './common';
import type { Attachment } from './files';
import { MAX_FOOD_NAME } from './rules/foods';
import type { Id, Page } from './types';

export const solidFoodQuery = paging.extend({
  name: optional(z.string().max(200)),
  solidFoodTypeId: optional(id),
  autoComplete: optional(flag),
});
export const solidFoodBody = z.object({ name: text(MAX_FOOD_NAME).min(1), solidFoodTypeId: id, ...draft });

export type SolidFood = {
  id: Id;
  name: string;
  slug: string;
  order?: number;
  isSystemDefined: boolean;
  photo?: Attachment;
  image?: string;
  solidFoodType: { id: Id; slug: string; name: string };
};

export interface SolidFoodCalls {
  'GET /solid-food/search': { data: z.infer<typeof solidFoodQuery>; answer: Page<SolidFood> };
  'POST /solid-food': { data: z.infer<typeof solidFoodBody>; answer: SolidFood };
}
