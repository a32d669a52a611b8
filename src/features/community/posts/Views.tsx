import { ChipRow } from '@/components/choices/ChipRow';
import { localize } from '@/foundation/texts';

interface ViewsProps<Id> {
  views: readonly { id: Id; title: string }[];
  shown: Id;
  onPress: (id: Id) => void;
}

/** The orders in which a list of posts can be read. */
export const Views = <Id extends string>({ views, shown, onPress }: ViewsProps<Id>) => (
  <ChipRow
    isInMargins
    label={localize('common.sortBy')}
    items={views.map(({ id, title }) => ({ value: id, title: localize(title) }))}
    selected={shown}
    onPress={onPress}
  />
);
