import { type ReactNode, useState } from 'react';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { RfH } from '@/foundation/theme';
import type { ListFrame } from './PagedList';

interface ProfilePageProps {
  name: string;
  /** The menu. */
  besideRight?: ReactNode;
  children: (frame: Pick<ListFrame, 'onScrolled'>) => ReactNode;
}

/** The name goes up into the bar once it has left the page. */
const NAME_ENDS = RfH(72);

/** The page of a group or a member: who it is, and lists in tabs, which scroll with it. */
export function ProfilePage({ name, besideRight, children }: ProfilePageProps) {
  const [isPast, setPast] = useState(false);
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={isPast ? name : ''} besideRight={besideRight} />}>
      {children({ onScrolled: (offset) => setPast(offset > NAME_ENDS) })}
    </Screen>
  );
}
