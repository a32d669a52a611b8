import { currentLanguage, localize } from '@/foundation/texts';

const grouped = (calories: number) => new Intl.NumberFormat(currentLanguage()).format(calories);

export const energy = (calories: number) => localize('dietPlan.kcal', { calories: grouped(calories) });

export const energyOf = ({ eaten, planned }: { eaten: number; planned: number }) =>
  localize('dietPlan.caloriesOf', { eaten: grouped(eaten), planned: grouped(planned) });
