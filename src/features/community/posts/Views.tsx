import { ChipRow } from '@/components/choices/ChipRow';
import { localize } from '@/foundation/texts';

interface ViewsProps<Id> {
  /** Whose they are, where they are more than orders. */
  of?: string;
  views: readonly { id: Id; title: string }[];
  shown: Id;
  onPress: (id: Id) => void;
}

/** The orders in which a list of posts can be read, or the parts of a profile. */
export const Views = <Id extends string>({ of = localize('common.sortBy'), views, shown, onPress }: ViewsProps<Id>) => (
  <ChipRow
    isInMargins
    label={of}
    items={views.map(({ id, title }) => ({ value: id, title: localize(title) }))}
    selected={shown}
    onPress={onPress}
  />
);
