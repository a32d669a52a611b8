import { namesOfFood } from '@contract/rules/foods';
import { currentLanguage } from './texts';

/** The name of a food in the reader's language; what a family has named itself stays as it is. */
export function foodText(name: string) {
  const [english, hindi] = namesOfFood(name);
  return currentLanguage() === 'hi' ? hindi : english;
}
