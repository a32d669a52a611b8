import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'Central incisor': ['Central incisor', 'सामने का दाँत'],
  'Lateral incisor': ['Lateral incisor', 'सामने का बगल वाला दाँत'],
  'first molar': ['first molar', 'पहली दाढ़'],
  'second molar': ['second molar', 'दूसरी दाढ़'],
  canine: ['canine', 'नुकीला दाँत'],
  'helpCenter.All': ['All', 'सभी'],
};
