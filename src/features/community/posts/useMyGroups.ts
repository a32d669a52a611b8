import type { Upload } from '@contract/files';
import type { Id } from '@contract/types';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { useAsked } from '@/foundation/store/operations';
import { GET_GROUPS_DETAIL_BYID } from '../memberDocuments';
import { useMyGroupList } from '../mine';
import type { GroupRef } from '../types';
import { useGroups } from '../useGroups';

export interface Writable extends GroupRef {
  image?: Partial<Upload> | null;
  isAnonymousPostAllowed?: boolean;
}

/**
 * The groups that a post may go to, to choose from. Where the writer comes from is among them, joined or not, and so is
 * the one that was chosen before they left off. Whoever has joined none chooses from all.
 */
export function useMyGroups(from: Writable | null | undefined, chosen: Id) {
  const mine = useMyGroupList();
  const hasNone = mine.groups?.length === 0;
  const all = useGroups(hasNone);
  const { isLoading, hasFailed, reload } = hasNone ? all : mine;
  const offered: Writable[] | undefined = hasNone ? all.groups : mine.groups?.map(({ group }) => group);
  const near = from && !offered?.some(({ id }) => id === from.id) ? [from, ...(offered ?? [])] : (offered ?? []);
  const isElsewhere = !!offered && !!chosen && !near.some(({ id }) => id === chosen);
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
    isKnown: !!offered || known.length > 0,
    onRetry: hasFailed && !isLoading ? reload : undefined,
  };
}
