import { z } from 'zod';
import { id, optional, paging } from './common';
import type { Id, Page } from './types';

const slug = optional(id);
/** All that is given has to hold. */
export const nameSearch = paging.pick({ page: true, size: true }).extend({
  search_string: optional(z.string().max(100)),
  /** A capital letter, or one of the Hindi alphabet. */
  alpha: optional(z.string().regex(/^[A-Zअ-ह]$/)),
  /** Where it stands in the name. */
  position: optional(z.enum(['starting', 'ending'])),
  gender: optional(z.number().int().min(0).max(2)),
  syllableCount: optional(z.number().int().min(1).max(100)),
  indian_numerology: optional(z.number().int().min(1).max(100)),
  origin: slug,
  religion: slug,
  rashi: slug,
  nakshatra: slug,
  /** By its name, not by its slug. */
  meaning: slug,
});
export type NameSearch = z.infer<typeof nameSearch>;

export const nameChoice = z.object({ babyName: id });

export interface BabyName {
  id: Id;
  slug: string;
  name: string;
  meaning: string;
  /** A `NAME_GENDER`. */
  genderValue: number;
  origins: { name: string }[];
  religions: { name: string }[];
  syllable: string[];
  syllableCount: number;
  characterCount: number;
  /** In the letters of the other language. */
  spell: string;
  phonetic: string;
  pythagoreanNumerology: number;
  indianNumerology: number;
  nakshatra?: { name: string };
  rashi?: string;
}

/** One thing to look for names by. */
export interface MetaItem {
  /** A `NAME_LOOKUP`. */
  type: number;
  name: string;
  slug: string;
  popular?: true;
}

export interface BabyNameCalls {
  'POST /baby-name/search': { data: NameSearch; answer: Page<BabyName> };
  'GET /baby-name/favourite': { answer: { results: BabyName[] } };
  'POST /baby-name/favourite': { data: z.infer<typeof nameChoice>; answer: BabyName };
  'DELETE /baby-name/favourite': { data: z.infer<typeof nameChoice>; answer: BabyName };
  'GET /baby-name/metaInfo': { answer: MetaItem[] };
  'GET /baby-name/{slug}': { answer: { babyName: BabyName } };
}
