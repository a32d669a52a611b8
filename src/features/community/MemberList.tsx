import { MOST_FOUND } from '@contract/codes';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { FollowerItem } from './FollowerItem';
import type { Member } from './members';
import { type ListFrame, PagedList } from './PagedList';
import { type MembersOf, useMembers } from './useMembers';

interface MemberListProps extends ListFrame {
  /** Nothing for a moment, while it isn't known yet whom to look for. */
  of: MembersOf | undefined;
  /** What to say where there are none: a text key. */
  empty: string;
  renderRow?: (member: Member) => ReactElement;
}

/** Members, page after page. */
export function MemberList({
  of,
  empty,
  renderRow = (member) => <FollowerItem member={member} />,
  ...frame
}: MemberListProps) {
  const list = useMembers(of);
  const found = of?.show === 'found' && (
    <Found name="community.membersFound" count={list.data?.pagination.totalCount} />
  );
  return (
    <PagedList
      header={found}
      {...frame}
      list={list}
      name={JSON.stringify(of)}
      renderRow={renderRow}
      skeleton={(isFirst) => <RowsSkeleton rows={isFirst ? 6 : 1} />}
      empty={<Nothing text={empty} />}
    />
  );
}

/** How many a search has found, above them. */
export function Found({ name, count = 0 }: { name: string; count?: number }) {
  if (!count) return null;
  const isMany = count > MOST_FOUND;
  return (
    <CustomText {...type.quiet}>
      {isMany ? localize('community.manyFound', { count: MOST_FOUND }) : localize(name, { count })}
    </CustomText>
  );
}

export const Nothing = ({ text }: { text: string }) => (
  <CustomText {...type.quiet} style={styles.nothing}>
    {localize(text)}
  </CustomText>
);

/** Groups or members that are about to come. */
export const RowsSkeleton = ({ rows }: { rows: number }) => (
  <>
    {Array.from({ length: rows }, (_, at) => (
      <Skeleton key={at} bones={BONES} style={styles.bones} />
    ))}
  </>
);

const BONES = [
  { width: 48, height: 48, borderRadius: 24 },
  {
    flex: 1,
    gap: RfH(8),
    children: [
      { width: '60%' as const, height: 18 },
      { width: '34%' as const, height: 12 },
    ],
  },
  { width: 84, height: 40, borderRadius: 20 },
];

const styles = StyleSheet.create({
  nothing: { textAlign: 'center', paddingVertical: RfH(40), paddingHorizontal: RfW(20) },
  bones: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), paddingVertical: RfH(12) },
});
