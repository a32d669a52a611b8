import type { ActivityType } from '@contract/types';
import { useState } from 'react';
import type { ListItem } from '@/components/choices/ChoiceList';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { FormRows } from '@/components/layout/FormRows';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { localize } from '@/foundation/texts';
import type { Subject } from './useSubject';

interface Item extends ListItem {
  type: ActivityType;
}

/** A tile for each activity. */
export const tilesOf = (types: ActivityType[]) => ({
  layout: 'tiles' as const,
  items: types.map((type): Item => ({ type, title: type.title, value: type.slug })),
  picture: ({ type }: Item) => <ActivityIcon of={type} />,
});

interface SubjectRowProps {
  subject: Subject;
  /** A stored record stays what it is. */
  isFixed: boolean;
}

/** Which activity it is, and the way to another one: times, notes and photos stay. */
export function SubjectRow({ subject: { activity, types = [], choose }, isFixed }: SubjectRowProps) {
  const [isOpen, setOpen] = useState(false);
  const onPress = isFixed ? undefined : () => setOpen(true);
  return (
    <>
      <FormRows rows={[{ key: 'activity', label: localize('common.activity'), value: activity?.title, onPress }]} />
      <OnSelectModal
        {...tilesOf(types)}
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={localize('activity.selectActivityLog')}
        value={activity?.slug}
        onSelect={({ type }) => choose(type)}
      />
    </>
  );
}
