import { MilestoneTypeEnum } from '@/foundation/enums';
import { colors, getColorWithOpacity } from '@/foundation/theme';

const COLORS: Record<string, string | undefined> = {
  [MilestoneTypeEnum.SOCIAL]: colors.social,
  [MilestoneTypeEnum.MOVEMENT]: colors.movement,
  [MilestoneTypeEnum.COMMUNICATION]: colors.communication,
  [MilestoneTypeEnum.COGNITIVE]: colors.cognitiveColor,
};

/** The colour of a milestone's category. */
export const getActiveStrokeColor = (category = '') => COLORS[category] ?? colors.primary;

export function getMilestoneCategoryBgColor(category = '') {
  const color = COLORS[category];
  return color ? getColorWithOpacity(color, 0.2) : getColorWithOpacity(colors.primary, 0.1);
}
