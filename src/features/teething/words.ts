import { termText } from '@/features/activities/terms';
import { localize } from '@/foundation/texts';
import type { Place } from './teeth';

export const placeName = ({ position, direction }: Place) => localize(`teething.place.${position}_${direction}`);

/** "First molar, upper left". */
export const toothName = (place: Place) => `${termText(place.tooth)}, ${placeName(place)}`;
