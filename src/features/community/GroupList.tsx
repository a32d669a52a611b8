import { GroupItem } from './GroupItem';
import { Nothing, RowsSkeleton } from './MemberList';
import { type ListFrame, PagedList } from './PagedList';
import type { Group } from './types';

interface GroupListProps extends ListFrame {
  /** Missing while they are on their way. */
  groups: Group[] | undefined;
  /** What to say where there are none: a text key. */
  empty: string;
  hasFailed?: boolean;
  reload?: () => void;
}

const nothing = () => {};

/** Groups one below the other. They are all there at once. */
export const GroupList = ({ groups, empty, hasFailed = false, reload = nothing, ...frame }: GroupListProps) => (
  <PagedList
    {...frame}
    name="groups"
    list={{
      data: groups,
      items: groups ?? [],
      isLoading: !groups && !hasFailed,
      hasFailed: !groups && hasFailed, // those that are known are all there are
      hasMore: false,
      reload,
      more: nothing,
      paging: { onEndReached: nothing, onEndReachedThreshold: 1 },
    }}
    renderRow={(group) => <GroupItem group={group} />}
    skeleton={() => <RowsSkeleton rows={6} />}
    empty={<Nothing text={empty} />}
  />
);
