import { StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { EntityItem } from './EntityItem';
import { GroupFollowButton } from './FollowButton';
import { useJoining } from './mine';
import type { Group } from './types';

export const GroupPicture = ({ group, size = 52 }: { group?: Pick<Group, 'image'>; size?: number }) => (
  <CustomImage
    image={thumbnailUrl(group?.image, ThumbnailTypeEnum.MEDIUM)}
    placeholder={images.defaultcommunity}
    width={size}
    fit="cover"
    style={[styles.picture, { borderRadius: size / 4 }]}
  />
);

export function GroupItem({ group, look }: { group: Group; look?: 'card' }) {
  const { id: groupId, name, description } = group;
  const { count } = useJoining(group);
  return (
    <EntityItem
      look={look}
      picture={<GroupPicture group={group} size={look ? 72 : 52} />}
      title={name}
      count={count ? localize('community.member', { count }) : ''}
      text={description}
      onPress={() => navigate('Group_profile', { groupId })}
      action={<GroupFollowButton group={group} />}
    />
  );
}

const styles = StyleSheet.create({ picture: { overflow: 'hidden' } });
