import type { Texts } from '@/foundation/texts';

/** What the lists about a baby's health and family have in common. */
export const texts: Texts = {
  'health.deleteIt': ['Delete {name}?', '{name} को हटाएँ?'],
  'health.deletedFor': ['Deleted for {babyName}', '{babyName} की सूची से हटाया गया'],
  'health.savedFor': ['Saved for {babyName}', '{babyName} के लिए सेव हो गया'],
};
