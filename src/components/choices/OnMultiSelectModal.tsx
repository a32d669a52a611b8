import { alertBox, toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { Sheet } from '../dialogs/Sheet';
import { ChoiceList, type ListItem } from './ChoiceList';
import { type OnSelectModalProps, tall } from './OnSelectModal';

export interface OnMultiSelectModalProps<Item extends ListItem>
  extends Omit<OnSelectModalProps<Item>, 'value' | 'onSelect'> {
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
      <ChoiceList
        {...list}
        label={title}
        multiple
        isOn={({ value }) => values.includes(String(value))}
        onPress={({ value }) => press(String(value))}
        style={list.search ? { flex: 1 } : undefined}
      />
    </Sheet>
  );
}
