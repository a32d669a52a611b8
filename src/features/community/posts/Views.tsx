import { ViewChips } from '@/components/layout/ViewChips';
import { localize } from '@/foundation/texts';

interface ViewsProps<Id> {
  views: readonly { id: Id; title: string }[];
  shown: Id;
  onPress: (id: Id) => void;
}

/** The orders in which a list of posts can be read. */
export const Views = <Id extends string>({ views, ...rest }: ViewsProps<Id>) => (
  <ViewChips
    {...rest}
    label={localize('common.sortBy')}
    views={views.map(({ id, title }) => ({ id, title: localize(title) }))}
  />
);
