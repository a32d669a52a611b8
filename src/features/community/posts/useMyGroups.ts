import type { Upload } from '@contract/types';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { useMyGroupList } from '../mine';
import type { GroupRef } from '../types';

export interface Writable extends GroupRef {
  image?: Partial<Upload> | null;
  isAnonymousPostAllowed?: boolean;
}

/** The groups that a post may go to, to choose from. Where the writer comes from is among them, joined or not. */
export function useMyGroups(from?: Writable | null) {
  const { groups: mine } = useMyGroupList();
  const joined: Writable[] = mine?.map(({ group }) => group) ?? [];
  const groups = from && !joined.some(({ id }) => id === from.id) ? [from, ...joined] : joined;
  return groups.map((group) => ({
    ...group,
    value: group.id,
    title: group.name,
    image: thumbnailUrl(group.image, ThumbnailTypeEnum.SMALL),
  }));
}
