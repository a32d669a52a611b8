import { termText } from '@/features/activities/terms';
import { localize } from '@/foundation/texts';
import type { Place } from './teeth';

/** "First molar, upper left". */
export const toothName = ({ tooth, position, direction }: Place) =>
  `${termText(tooth)}, ${localize(`teething.place.${position}_${direction}`)}`;
