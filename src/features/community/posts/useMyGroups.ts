import type { Upload } from '@contract/files';
import type { Id } from '@contract/types';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { useAsked } from '@/foundation/store/operations';
import { GET_GROUPS_DETAIL_BYID } from '../memberDocuments';
import { useMyGroupList } from '../mine';
import type { GroupRef } from '../types';

export interface Writable extends GroupRef {
  image?: Partial<Upload> | null;
  isAnonymousPostAllowed?: boolean;
}

/**
 * The groups that a post may go to, to choose from. Where the writer comes from is among them, joined or not, and so is
 * the one that was chosen before they left off.
 */
export function useMyGroups(from: Writable | null | undefined, chosen: Id) {
  const { groups: mine, isLoading, hasFailed, reload } = useMyGroupList();
  const joined: Writable[] = mine?.map(({ group }) => group) ?? [];
  const near = from && !joined.some(({ id }) => id === from.id) ? [from, ...joined] : joined;
  const isElsewhere = !!mine && !!chosen && !near.some(({ id }) => id === chosen);
  const { data } = useAsked(GET_GROUPS_DETAIL_BYID, isElsewhere ? { groupId: chosen } : undefined);
  const elsewhere = isElsewhere && data?.community_group_getById;
  const groups = elsewhere ? [elsewhere, ...near] : near;
  const known = groups.map((group) => ({
    ...group,
    value: group.id,
    title: group.name,
    image: thumbnailUrl(group.image, ThumbnailTypeEnum.SMALL),
  }));
  return {
    groups: known,
    isKnown: !!mine || known.length > 0,
    onRetry: hasFailed && !isLoading ? reload : undefined,
  };
}
