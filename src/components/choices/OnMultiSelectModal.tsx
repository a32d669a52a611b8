import { useState } from 'react';
import { alertBox, toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { Sheet } from '../dialogs/Sheet';
import { CustomTextInputModal } from '../entries/CustomTextInputModal';
import { LoadFailed } from '../waiting/LoadFailed';
import { ListViewSkeleton } from '../waiting/Skeleton';
import { ChoiceList, type ListItem } from './ChoiceList';
import { type OnSelectModalProps, tall } from './OnSelectModal';

export interface OnMultiSelectModalProps<Item extends ListItem>
  extends Omit<OnSelectModalProps<Item>, 'value' | 'onSelect' | 'items' | 'more'> {
  /** Nothing while they load. */
  items?: readonly Item[];
  /** Asks for them again, where they could not be loaded. */
  onRetry?: () => void;
  values: readonly string[];
  /** Each tap counts at once. */
  onChange: (values: string[]) => void;
  most?: number;
  /** Offers to add what isn't in the list: the title of the sheet that asks for its name. */
  addTitle?: string;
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
  addTitle,
  ...list
}: OnMultiSelectModalProps<Item>) {
  const [isNaming, setNaming] = useState(false);

  function press(value: string) {
    const isFull = values.length >= most && !values.includes(value);
    if (isFull) alertBox(localize('common.upTo', { count: most }));
    else onChange(toggled([...values], value));
  }

  return (
    <>
      <Sheet
        visible={visible && !isNaming}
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
            more={[!!addTitle && { title: localize('label.addnew'), onPress: () => setNaming(true) }]}
            style={list.search ? { flex: 1 } : undefined}
          />
        ) : onRetry ? (
          <LoadFailed onRetry={onRetry} />
        ) : (
          <ListViewSkeleton lines={8} height={34} style={{ padding: RfW(16) }} />
        )}
      </Sheet>
      <CustomTextInputModal
        visible={visible && isNaming}
        onClose={() => setNaming(false)}
        title={addTitle}
        onSave={(name) => {
          if (!values.includes(name)) press(name);
          setNaming(false);
        }}
      />
    </>
  );
}
