// Written by `npm run pictures`.
import type { Animation } from './animations';

/** Apart from the other animations, because only one waiting view shows them. */
export const babies: readonly Animation[] = require('./animations/babies.json');
