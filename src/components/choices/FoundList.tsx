import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Disc } from '../pictures/Disc';
import { Icon } from '../pictures/Icon';
import { LoadFailed } from '../waiting/LoadFailed';
import { ListViewSkeleton } from '../waiting/Skeleton';
import { CustomText, type } from '../words/CustomText';

/** How something that was found reads. */
interface FoundRow {
  title: string;
  /** Under the title: what tells it from others of the same name. */
  note?: string;
  image?: ImageValue;
  /** Whether it was taken, where several may be. */
  isOn?: boolean;
  /** A key: what begins with this row. */
  heading?: string;
}

/** What `usePages` and `useQuery` know of a search, or a list on the device. */
export interface Found<Item> {
  items: readonly Item[];
  isLoading?: boolean;
  hasFailed?: boolean;
  reload?: () => void;
  paging?: Partial<FlatListProps<Item>>;
}

export interface FoundListProps<Item> {
  found: Found<Item>;
  row: (item: Item) => FoundRow;
  keyOf: (item: Item) => string | number;
  onPick: (item: Item) => void;
  /** The way to what isn't in the list. It stands below what was found, and alone where there is nothing. */
  own?: { title: string; onPress: () => void };
  /** Above the rows, and scrolled with them. */
  header?: ReactElement;
  /** Where nothing was found. */
  nothing?: string;
}

/** What a search has found, while it is looked for too. */
export function FoundList<Item>({
  found,
  row,
  keyOf,
  onPick,
  own,
  header,
  nothing = localize('common.nothingFound'),
}: FoundListProps<Item>) {
  const { items, isLoading = false, hasFailed = false, reload, paging } = found;
  const isEmpty = items.length === 0;
  return (
    <FlatList
      data={items}
      keyExtractor={(item) => String(keyOf(item))}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
      // As many as fill the page: the way to others would stand in their place for a moment.
      initialNumToRender={18}
      {...paging}
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={header}
      ListEmptyComponent={
        isLoading ? (
          <ListViewSkeleton lines={6} height={RfH(44)} style={styles.waiting} />
        ) : hasFailed ? null : (
          <CustomText {...type.quiet} role="status" style={styles.nothing}>
            {nothing}
          </CustomText>
        )
      }
      ListFooterComponent={
        <>
          {hasFailed && reload && <LoadFailed onRetry={reload} />}
          {own && !(isEmpty && isLoading) && (
            <Touch onPress={own.onPress} style={styles.line}>
              <Disc size={32}>
                <Icon name="plus" size={18} color={colors.primary} />
              </Disc>
              <CustomText {...type.link} style={styles.words}>
                {own.title}
              </CustomText>
            </Touch>
          )}
        </>
      }
      renderItem={({ item }) => {
        const { heading, ...found } = row(item);
        return (
          <>
            {!!heading && (
              <CustomText {...type.quiet} role="heading" style={styles.heading}>
                {localize(heading)}
              </CustomText>
            )}
            <Row {...found} onPress={() => onPick(item)} />
          </>
        );
      }}
    />
  );
}

const Separator = () => <View style={styles.separator} />;

const Row = ({ title, note, image, isOn, onPress }: FoundRow & { onPress: () => void }) => (
  <Touch
    role={isOn === undefined ? 'button' : 'checkbox'}
    aria-checked={isOn}
    onPress={onPress}
    label={[title, note].filter(Boolean).join(', ')}
    style={styles.line}
  >
    {!!image && <CustomImage image={image} width={RfH(36)} />}
    <View style={styles.words}>
      <CustomText {...type.body} fontFamily={isOn ? fonts.fontMedium : fonts.fontRegular}>
        {title}
      </CustomText>
      {!!note && <CustomText {...type.quiet}>{note}</CustomText>}
    </View>
    {isOn && <Icon name="check" size={20} color={colors.primary} />}
  </Touch>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: RfW(16), paddingTop: 4, paddingBottom: RfH(24) },
  waiting: { paddingTop: RfH(8) },
  heading: { paddingTop: RfH(8) },
  nothing: { textAlign: 'center', paddingVertical: RfH(24) },
  separator: { height: 1, backgroundColor: tones.separator },
  line: { minHeight: RfH(54), flexDirection: 'row', alignItems: 'center', gap: RfW(12), paddingVertical: RfH(8) },
  words: { flex: 1 },
});
