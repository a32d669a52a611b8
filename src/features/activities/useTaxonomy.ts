import { TAXONOMY } from '@contract/codes';
import { AnalyticsEvents } from '@/foundation/analytics';
import { GLOBAL_SYMPTOMS_URL } from '@/foundation/config';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { useQuery } from '@/foundation/store/useQuery';
import { getTaxonomyByType } from './calls';
import { termText } from './terms';

/** The terms that the server has of a kind, in its order. */
export const useTaxonomy = (name: string) =>
  useQuery(getTaxonomyByType, { name, data: { page: 1, size: 30, sortBy: 'id', sortOrder: 0 } });

/** Every form counts them under this name. */
const SYMPTOMS_PRESSED = BTActivityTypeEnum.TEMPERATURE + AnalyticsEvents.activities.symptoms_pressed;

/** What a form offers as symptoms, once they are known: `{ asks: 'choices', field: 'symptoms', label: 'label.symptoms', ...useSymptoms() }`. */
export function useSymptoms(kind: 'medical' | 'teething' = 'medical') {
  const isTeething = kind === 'teething';
  const name = isTeething ? TAXONOMY.TEETHING_SYMPTOM : TAXONOMY.MEDICAL_SYMPTOM;
  const { data, isLoading, hasFailed, reload } = useTaxonomy(name);
  const options = data?.results.map(({ slug }) => ({
    title: termText(slug),
    value: slug,
    image: `${GLOBAL_SYMPTOMS_URL}/${isTeething ? 'teething-' : ''}${slug}.png`,
  }));
  return { options, onRetry: hasFailed && !isLoading ? reload : undefined, event: SYMPTOMS_PRESSED };
}
