import type { Upload } from '@contract/types';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { useAsked } from '@/foundation/store/asked';
import { GET_COMMUNITY_MY_GROUPS } from '../memberDocuments';
import type { GroupRef } from '../types';

export interface Writable extends GroupRef {
  image?: Partial<Upload> | null;
  isAnonymousPostAllowed?: boolean;
}

/** The groups that a post may go to, to choose from. Where the writer comes from is among them, joined or not. */
export function useMyGroups(from?: Writable | null) {
  const { data } = useAsked(GET_COMMUNITY_MY_GROUPS, { page: 1, size: 500 });
  const joined: Writable[] = data?.community_group_myGroups.results.map(({ group }) => group) ?? [];
  const groups = from && !joined.some(({ id }) => id === from.id) ? [from, ...joined] : joined;
  return groups.map((group) => ({
    ...group,
    value: group.id,
    title: group.name,
    image: thumbnailUrl(group.image, ThumbnailTypeEnum.SMALL),
  }));
}
