import { useState } from 'react';
import { localize } from '@/foundation/texts';
import { Sheet } from '../dialogs/Sheet';
import { ChoiceList, type ListItem } from './ChoiceList';

interface CustomDropDownProps<Item extends ListItem> {
  data?: readonly Item[];
  visible?: boolean;
  /** Called with the whole entry. */
  onSelect?: (item: Item) => void;
  onClose?: () => void;
  maxHeight?: number;
}

/** The list of a field that its owner draws and opens. */
export function CustomDropDown<Item extends ListItem>({
  data = [],
  visible = false,
  onSelect,
  onClose,
  maxHeight,
}: CustomDropDownProps<Item>) {
  const [chosen, setChosen] = useState<Item['value']>();
  return (
    <Sheet visible={visible} onClose={onClose} scrolls={false} maxHeight={maxHeight} label={localize('common.select')}>
      <ChoiceList
        items={data}
        isOn={({ value }) => chosen !== undefined && value === chosen}
        onPress={(item) => {
          setChosen(item.value);
          onSelect?.(item);
          onClose?.();
        }}
      />
    </Sheet>
  );
}
