import { MILESTONE_CATEGORY } from '@contract/codes';
import { colors, getColorWithOpacity } from '@/foundation/theme';

const COLORS: Record<string, string | undefined> = {
  [MILESTONE_CATEGORY.SOCIAL]: colors.social,
  [MILESTONE_CATEGORY.MOVEMENT]: colors.movement,
  [MILESTONE_CATEGORY.COMMUNICATION]: colors.communication,
  [MILESTONE_CATEGORY.COGNITIVE]: colors.cognitiveColor,
};

/** The colour of a milestone's category. */
export const getActiveStrokeColor = (category = '') => COLORS[category] ?? colors.primary;

export function getMilestoneCategoryBgColor(category = '') {
  const color = COLORS[category];
  return color ? getColorWithOpacity(color, 0.2) : getColorWithOpacity(colors.primary, 0.1);
}
