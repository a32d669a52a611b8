import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RfH, RfW } from '@/foundation/theme';
import { Sheet, type SheetProps } from '../dialogs/Sheet';
import { CustomSearch } from '../entries/CustomSearch';
import { FoundList, type FoundListProps } from './FoundList';
import { tall } from './OnSelectModal';

interface SearchSheetProps<Item> extends Pick<SheetProps, 'visible' | 'title' | 'footer'>, FoundListProps<Item> {
  onClose: () => void;
  text: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  /** There is much to look through: the keyboard comes only when it is asked for. */
  browses?: boolean;
  /** Between the search and what it found: kinds to choose from. */
  filters?: ReactNode;
}

/**
 * Finds one of many, as somebody types:
 *
 *     const [text, setText] = useState('');
 *     const wanted = useSearchText(text);
 *     const found = usePages(searchDoctors, (page) => wanted && { ...page, search: wanted });
 */
export const SearchSheet = <Item,>({
  visible,
  title,
  footer,
  onClose,
  text,
  onChangeText,
  placeholder,
  browses = false,
  filters,
  ...list
}: SearchSheetProps<Item>) => (
  <Sheet visible={visible} onClose={onClose} title={title} footer={footer} scrolls={false} style={tall}>
    <CustomSearch
      value={text}
      onChangeText={onChangeText}
      placeholder={placeholder}
      autoFocus={!browses}
      style={styles.search}
    />
    {filters}
    <FoundList {...list} />
  </Sheet>
);

const styles = StyleSheet.create({ search: { marginHorizontal: RfW(16), marginBottom: RfH(8) } });
