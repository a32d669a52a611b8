import { COMMUNITY_REACTION, type CommunityReaction } from '@contract/codes';
import type { ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { onKeys } from '@/components/buttons/keys';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, fonts, getColorWithOpacity, RfW, tones } from '@/foundation/theme';
import { reactionName } from './ReactionPicker';

interface LikeButtonProps {
  isOn: boolean;
  /** Which one it is, where there is more than a like. */
  reaction?: CommunityReaction;
  count: number;
  onPress: () => void;
  onLongPress?: () => void;
}

export function LikeButton({ isOn, reaction = COMMUNITY_REACTION.LIKE, count, onPress, onLongPress }: LikeButtonProps) {
  const isLike = reaction === COMMUNITY_REACTION.LIKE;
  return (
    <Touch
      role="switch"
      aria-checked={isOn}
      label={`${reactionName(reaction)}, ${count}`}
      onPress={onPress}
      onLongPress={onLongPress}
      {...(onLongPress && {
        'aria-keyshortcuts': 'ArrowUp',
        ...onKeys({ ' ': onPress, ArrowUp: onLongPress, ArrowDown: onLongPress }),
      })}
      style={pressable}
    >
      {isLike ? (
        <Icon
          name="thumbs-up"
          size={20}
          color={isOn ? colors.primary : tones.quiet}
          fill={isOn ? getColorWithOpacity(colors.primary, 0.16) : 'none'}
        />
      ) : (
        <CustomImage image={images[reaction]} width={20} />
      )}
      <Count value={count} isOn={isOn} />
    </Touch>
  );
}

export const Count = ({ value, isOn = false }: { value: number; isOn?: boolean }) => (
  <CustomText
    {...type.quiet}
    fontFamily={isOn ? fonts.fontMedium : fonts.fontRegular}
    color={isOn ? colors.primary : tones.quiet}
  >
    {value}
  </CustomText>
);

/** An icon with how many there are: under posts and comments these stand in a row. */
export const pressable: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: RfW(7),
  minHeight: 44,
  minWidth: 60,
  paddingHorizontal: RfW(4),
};
