import { routine } from '@/foundation/store/routine';
import { slice } from '@/foundation/store/slice';
import type { MedicineDraft } from './planForm';

/** The plans that are being made or changed, by baby and plan; null once one was saved or given up. */
type Drafts = Record<string, MedicineDraft | null | undefined>;

export const setMedicineDraft = routine<{ name: string; draft: MedicineDraft | null }>('MEDICINE/SET_DRAFT');

export const medicineSlice = slice<{ drafts: Drafts }>(
  'medicine',
  { drafts: {} },
  {
    [setMedicineDraft.TRIGGER]: ({ drafts }, { name, draft }) => ({ drafts: { ...drafts, [name]: draft } }),
  },
);
export const { draftsSelector } = medicineSlice.selectors;
