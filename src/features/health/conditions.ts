import { hindiCondition } from '@contract/rules/conditions';
import { currentLanguage } from '@/foundation/texts';

/** Records hold the English name, whoever has entered it. */
export const conditionText = (name: string) => (currentLanguage() === 'hi' && hindiCondition(name)) || name;
