import { z } from 'zod';
import { STORY_LENGTH } from './codes';
import { day, draft, fileRefs, flag, id, iso, optional, paging } from './common';
import type { Attachment } from './files';
import type { Milestone } from './milestones';
import type { Done, Id, Iso, Page, Person, UserId } from './types';

export const memoryBody = z.object({
  milestoneId: id,
  notes: optional(z.string().max(STORY_LENGTH)).transform((story) => story ?? ''),
  date: iso,
  images: fileRefs.default([]),
  /** Of a day that the parent chose, or the year of a festival. */
  details: optional(z.object({ date: optional(day), year: optional(z.string().regex(/^\d{4}$/)) })),
  ...draft,
});
export const newMemoryBody = memoryBody.extend({ patientId: id });
export type MemoryInput = z.infer<typeof memoryBody>;

export const memorySearch = paging.extend({
  patientId: id,
  startDate: optional(iso),
  endDate: optional(iso),
  /** Of the milestone that the memory is linked to. */
  categoryId: optional(id),
  isFavourite: optional(flag),
});

export type Memory = Omit<MemoryInput, 'images' | 'details' | 'shownDate'> & {
  id: Id;
  patientId: Id;
  updatedDate: Iso;
  /** Of the caller. */
  isFavourite: boolean;
  images: Attachment[];
  milestone?: Milestone;
  details?: MemoryInput['details'] & { createdById?: UserId };
  createdBy: Person;
};

export interface MemoryCalls {
  'POST /memories': { data: z.infer<typeof newMemoryBody>; answer: Memory };
  'PUT /memories/{memoryId}': { data: MemoryInput; answer: Memory };
  'GET /memories/{memoryId}': { answer: Memory };
  'DELETE /memories/{memoryId}': { answer: Done };
  'PUT /memories/{memoryId}/markFavourite': { answer: Memory };
  'PUT /memories/{memoryId}/unmarkFavourite': { answer: Memory };
  'POST /memories/search': {
    data: z.infer<typeof memorySearch>;
    /** Beside those that match: all memories of the baby. */
    answer: Page<Memory> & { totalCount: number };
  };
}
