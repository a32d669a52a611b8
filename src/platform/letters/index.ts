import { PixelRatio } from 'react-native';

/** How much larger than usual somebody wants letters. */
export const letterSize = PixelRatio.getFontScale();

/** What is left to the app of that: phones enlarge all texts by themselves. */
export const letterSizeLeft = 1;
