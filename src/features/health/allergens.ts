import { ALLERGY_TYPE, type AllergyType } from '@contract/codes';
import { foodText } from '@/features/feeding/foods';

/** In the reader's language. Records hold the English name of a food, whoever has entered it. */
export const allergenText = (name: string, kind: AllergyType) => (kind === ALLERGY_TYPE.FOOD ? foodText(name) : name);
