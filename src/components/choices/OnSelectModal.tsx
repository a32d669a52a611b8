import { SCREEN_HEIGHT } from '@/foundation/theme';
import { Sheet, type SheetProps } from '../dialogs/Sheet';
import { ChoiceList, type ChoiceListProps, type ListItem } from './ChoiceList';

export interface OnSelectModalProps<Item extends ListItem>
  extends Pick<SheetProps, 'visible' | 'title'>,
    Pick<ChoiceListProps<Item>, 'items' | 'onRetry' | 'layout' | 'picture' | 'search'> {
  onClose: () => void;
  /** Of the one that is chosen now. */
  value?: Item['value'];
  onSelect: (item: Item) => void;
}

/** One of a list. The tap that chooses closes it. */
export const OnSelectModal = <Item extends ListItem>({
  visible,
  title,
  onClose,
  value,
  onSelect,
  ...list
}: OnSelectModalProps<Item>) => (
  <Sheet visible={visible} onClose={onClose} title={title} scrolls={false} style={list.search ? tall : undefined}>
    <ChoiceList
      {...list}
      closes
      label={title}
      isOn={(item) => value !== undefined && item.value === value}
      onPress={(item) => {
        onSelect(item);
        onClose();
      }}
    />
  </Sheet>
);

/** Stays put while its list grows and shrinks. */
export const tall = { height: SCREEN_HEIGHT * 0.88 };
