import type { TrackedActivity } from '@contract/activities';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListItem } from '@/components/choices/ChoiceList';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { FormRows } from '@/components/layout/FormRows';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { localize } from '@/foundation/texts';
import { colors, RfW } from '@/foundation/theme';
import type { Subject } from './useSubject';

interface Item extends ListItem {
  type: TrackedActivity;
}

/** A tile for each activity. */
export const tilesOf = (types: TrackedActivity[]) => ({
  layout: 'tiles' as const,
  items: types.map((type): Item => ({ type, title: type.title, value: type.slug })),
  picture: ({ type }: Item) => <ActivityIcon of={type} />,
});

interface SubjectRowProps {
  subject: Subject;
  activity: TrackedActivity;
  /** A stored record stays what it is. */
  isFixed: boolean;
}

/** Which activity it is, and the way to another one: times, notes and photos stay. */
export function SubjectRow({ subject: { types = [], choose }, activity, isFixed }: SubjectRowProps) {
  const [isOpen, setOpen] = useState(false);
  const { slug, title } = activity;
  const chosen = (
    <View style={styles.chosen}>
      <ActivityIcon of={activity} size={32} />
      <CustomText {...type.value} color={isFixed ? colors.secondary : colors.primary} style={styles.title}>
        {title}
      </CustomText>
      {!isFixed && <Icon name="chevron-down" size={18} color={colors.primary} />}
    </View>
  );
  return (
    <>
      <FormRows
        rows={[
          {
            key: 'activity',
            label: localize('common.activity'),
            value: title,
            control: chosen,
            onPress: isFixed ? undefined : () => setOpen(true),
          },
        ]}
      />
      <OnSelectModal
        {...tilesOf(types)}
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={localize('activity.selectActivityLog')}
        value={slug}
        onSelect={({ type }) => choose(type)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  chosen: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), flexShrink: 1 },
  title: { flexShrink: 1 },
});
