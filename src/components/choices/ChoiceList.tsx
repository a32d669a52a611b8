import { memo, type ReactNode, useDeferredValue, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { capitalizeFirstLetter, isMeant } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { leadsOn } from '@/platform/place';
import { Touch } from '../buttons/Touch';
import { CustomSearch } from '../entries/CustomSearch';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Disc } from '../pictures/Disc';
import { Icon } from '../pictures/Icon';
import { LoadFailed } from '../waiting/LoadFailed';
import { ListViewSkeleton } from '../waiting/Skeleton';
import { CustomText, type } from '../words/CustomText';
import { columnWidth, tilesInRow } from './Choices';

export interface ListItem {
  title?: string;
  translationKey?: string;
  value?: string | number | boolean | null;
  /** What the search looks in, where the title is not enough. */
  words?: string;
  /** Whatever is searched for. */
  isAlwaysShown?: boolean;
  /** At the end of the line, quietly. */
  note?: string;
  image?: ImageValue;
}

export interface ChoiceListProps<Item extends ListItem> {
  /** Nothing while they load. */
  items?: readonly Item[];
  /** Asks for them again, where they could not be loaded. */
  onRetry?: () => void;
  /** Left out where nothing stays chosen, since a press leads on. */
  isOn?: (item: Item) => boolean;
  /** The press that chooses closes the list. */
  closes?: boolean;
  onPress: (item: Item) => void;
  multiple?: boolean;
  layout?: 'lines' | 'tiles' | 'grid';
  picture?: (item: Item) => ReactNode;
  /** Shows a search with this placeholder. */
  search?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
}

const COLUMNS = { lines: 1, tiles: tilesInRow(3), grid: tilesInRow(5) };

/** Coded titles such as "post-vaccination_fever" read as words; "12-24 months" and "Tick-borne" stay as they are. */
export function titleOf({ translationKey, title }: ListItem) {
  const key = translationKey || title || '';
  const text = localize(key);
  const isCode = text === key && /^[a-z\d_-]+$/.test(text);
  return capitalizeFirstLetter(isCode ? text.replace(/(?<=[a-z])[_-](?=[a-z])/g, ' ') : text);
}

const found = <Item extends ListItem>(items: readonly Item[], query: string): readonly Item[] =>
  query.length < 2 ? items : items.filter((item) => item.isAlwaysShown || isMeant(query, item.words ?? titleOf(item)));

/** Any number of options to pick from, with a search where there are many. */
export function ChoiceList<Item extends ListItem>({ items, onRetry, ...list }: ChoiceListProps<Item>) {
  if (items) return <Options {...list} items={items} />;
  return onRetry ? (
    <LoadFailed onRetry={onRetry} />
  ) : (
    <ListViewSkeleton lines={8} height={34} style={{ padding: RfW(16) }} />
  );
}

type OptionsProps<Item extends ListItem> = Omit<ChoiceListProps<Item>, 'items' | 'onRetry'> & {
  items: readonly Item[];
};

function Options<Item extends ListItem>({
  items,
  isOn,
  closes = !isOn,
  onPress,
  multiple = false,
  layout = 'lines',
  picture,
  search,
  label,
  style,
}: OptionsProps<Item>) {
  const [query, setQuery] = useState('');
  const shown = found(items, useDeferredValue(query)); // typing goes before drawing
  const columns = COLUMNS[layout];
  return (
    <View style={[styles.frame, style]} {...(closes && leadsOn)}>
      {search !== undefined && (
        <CustomSearch value={query} onChangeText={setQuery} placeholder={search} style={styles.search} />
      )}
      <FlatList
        key={layout}
        data={shown}
        extraData={isOn}
        numColumns={columns}
        keyExtractor={(item, index) => `${item.value ?? item.title}-${index}`}
        initialNumToRender={16}
        windowSize={7}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        role={multiple ? 'group' : 'radiogroup'}
        aria-label={label}
        style={styles.list}
        contentContainerStyle={styles.content}
        columnWrapperStyle={columns > 1 && styles.columns}
        ItemSeparatorComponent={layout === 'lines' ? Separator : undefined}
        ListEmptyComponent={
          query ? (
            <CustomText {...type.quiet} style={styles.nothing}>
              {localize('common.nothingFound')}
            </CustomText>
          ) : null
        }
        renderItem={({ item }) => (
          <Option
            item={item}
            on={!!isOn?.(item)}
            onPress={onPress}
            multiple={multiple}
            layout={layout}
            picture={picture}
          />
        )}
      />
    </View>
  );
}

interface OptionProps extends Required<Pick<ChoiceListProps<any>, 'onPress' | 'multiple' | 'layout'>> {
  item: ListItem;
  on: boolean;
  picture?: (item: any) => ReactNode;
}

const Separator = () => <View style={styles.separator} />;

/** Remembered, because a list draws all its lines anew while it scrolls. */
const Option = memo(function Option({ item, on, onPress, multiple, layout, picture }: OptionProps) {
  const choice = {
    role: multiple ? 'checkbox' : 'radio',
    'aria-checked': on,
    label: [titleOf(item), item.note].filter(Boolean).join(', '),
    onPress: () => onPress(item),
  } as const;
  const face = picture?.(item) ?? (!!item.image && <CustomImage image={item.image} width={RfH(35)} />);
  const fontFamily = on ? fonts.fontMedium : fonts.fontRegular;
  if (layout === 'lines')
    return (
      <Touch {...choice} style={styles.line}>
        {face}
        <CustomText
          {...type.body}
          fontFamily={fontFamily}
          color={on ? colors.primary : colors.secondary}
          style={styles.title}
        >
          {titleOf(item)}
        </CustomText>
        {!!item.note && <CustomText {...type.quiet}>{item.note}</CustomText>}
        <View style={styles.tick}>{on && <Icon name="check" size={20} color={colors.primary} />}</View>
      </Touch>
    );
  const width = { width: columnWidth(COLUMNS[layout], 2.4) };
  return (
    <Touch {...choice} style={[styles.tile, styles[layout], width, on && styles.on]}>
      {face}
      <CustomText
        {...(layout === 'grid' ? type.value : type.quiet)}
        fontFamily={fontFamily}
        color={colors.secondary}
        style={styles.under}
      >
        {titleOf(item)}
      </CustomText>
      {on && layout === 'tiles' && (
        <Disc size={18} color={colors.primary} style={styles.badge}>
          <Icon name="check" size={12} color={colors.white} strokeWidth={3} />
        </Disc>
      )}
    </Touch>
  );
});

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  search: { marginHorizontal: RfW(16), marginBottom: RfH(8) },
  list: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: RfW(16), paddingTop: 4, paddingBottom: RfH(18) }, // room for the ring of the focus
  columns: { gap: RfW(8), marginTop: RfW(8) },
  // The line reaches beyond its text, which stays in one column with the title of the sheet.
  line: {
    minHeight: RfH(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    marginHorizontal: -RfW(10),
    paddingHorizontal: RfW(10),
    paddingVertical: RfH(8),
    borderRadius: RfH(12),
  },
  separator: { height: 1, backgroundColor: tones.separator },
  title: { flex: 1 },
  tick: { width: 20 },
  nothing: { textAlign: 'center', paddingVertical: RfH(28) },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(6),
    padding: RfW(6),
    borderRadius: RfH(16),
    borderWidth: 1,
    borderColor: tones.edge,
  },
  tiles: { minHeight: RfH(96) },
  grid: { minHeight: RfH(58) },
  on: { backgroundColor: getColorWithOpacity(colors.primary, 0.1), borderColor: colors.primary },
  under: { textAlign: 'center' },
  badge: { position: 'absolute', top: 6, right: 6 },
});
