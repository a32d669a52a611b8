import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'feeding.feeds_one': ['feed', 'बार'],
  'feeding.feeds_other': ['feeds', 'बार'],
  'feeding.likeLast': ['Set as last time', 'पिछली बार जितना ही'],
  'feeding.nursed': ['of nursing', 'स्तनपान'],
  'pumping.whichBreastYouLastNurshed': ['Last side', 'आखिरी तरफ़'],
};
