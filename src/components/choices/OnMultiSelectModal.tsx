import { alertBox, toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { Sheet } from '../dialogs/Sheet';
import { LoadFailed } from '../waiting/LoadFailed';
import { ListViewSkeleton } from '../waiting/Skeleton';
import { ChoiceList, type ListItem } from './ChoiceList';
import { type OnSelectModalProps, tall } from './OnSelectModal';

export interface OnMultiSelectModalProps<Item extends ListItem>
  extends Omit<OnSelectModalProps<Item>, 'value' | 'onSelect' | 'items'> {
  /** Nothing while they load. */
  items?: readonly Item[];
  /** Asks for them again, where they could not be loaded. */
  onRetry?: () => void;
  values: readonly string[];
  /** Each tap counts at once. */
  onChange: (values: string[]) => void;
  most?: number;
}

/** Several of a list. */
export function OnMultiSelectModal<Item extends ListItem>({
  visible,
  title,
  onClose,
  items,
  onRetry,
  values,
  onChange,
  most = Number.POSITIVE_INFINITY,
  ...list
}: OnMultiSelectModalProps<Item>) {
  function press(value: string) {
    const isFull = values.length >= most && !values.includes(value);
    if (isFull) alertBox(localize('common.upTo', { count: most }));
    else onChange(toggled([...values], value));
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={title}
      scrolls={false}
      style={list.search ? tall : undefined}
      footer={
        <Footer>
          <RoundedButton title={localize('common.done')} onPress={onClose} />
        </Footer>
      }
    >
      {items ? (
        <ChoiceList
          {...list}
          label={title}
          items={items}
          multiple
          isOn={({ value }) => values.includes(String(value))}
          onPress={({ value }) => press(String(value))}
          style={list.search ? { flex: 1 } : undefined}
        />
      ) : onRetry ? (
        <LoadFailed onRetry={onRetry} />
      ) : (
        <ListViewSkeleton lines={8} height={34} style={{ padding: RfW(16) }} />
      )}
    </Sheet>
  );
}
