import type { UserId } from '@contract/types';
import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { useFollowing, useJoining } from './mine';
import type { Group } from './types';

interface PillProps {
  isOn: boolean;
  onPress: () => void;
  /** What it switches on, in words for those who can't see whose row it stands in. */
  label: string;
  off: string;
  on: string;
}

const Pill = ({ isOn, onPress, label, off, on }: PillProps) => (
  <Touch role="switch" aria-checked={isOn} label={label} onPress={onPress} style={[styles.pill, isOn && styles.on]}>
    {isOn && <Icon name="check" size={15} color={tones.quiet} />}
    <CustomText
      {...type.quiet}
      fontFamily={fonts.fontMedium}
      color={isOn ? tones.quiet : colors.primary}
      numberOfLines={1}
    >
      {localize(isOn ? on : off)}
    </CustomText>
  </Touch>
);

export function GroupFollowButton({ group }: { group: Pick<Group, 'id' | 'name' | 'isJoined' | 'stats'> }) {
  const { isJoined, toggle } = useJoining(group);
  return (
    <Pill
      isOn={isJoined}
      onPress={toggle}
      label={localize('community.joinGroup', { name: group.name })}
      off="community.join"
      on="community.joined"
    />
  );
}

/** Nothing beside oneself. */
export function MemberFollowButton({ id, name }: { id: UserId; name: string }) {
  const { isFollowed, toggle, isMe } = useFollowing(id);
  if (isMe) return null;
  return (
    <Pill
      isOn={isFollowed}
      onPress={toggle}
      label={localize('community.followMember', { name })}
      off="community.follow"
      on="community.following"
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
    minWidth: RfW(84),
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(6),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: getColorWithOpacity(colors.primary, 0.4),
    backgroundColor: colors.white,
  },
  on: { borderColor: 'transparent', backgroundColor: tones.trough },
});
