import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfW } from '@/foundation/theme';
import { LetterStrip } from './LetterStrip';

interface SearchBarProps {
  text?: string;
  onChangeText?: (text: string) => void;
  autoFocus?: boolean;
  /** In place of typing: leads to where one can. */
  onPress?: () => void;
  /** How many are set. */
  filters?: number;
  onPressFilter: () => void;
  letter?: string;
  onPressLetter: (letter: string) => void;
}

/** All ways to look for a name: by its letters, by its first one, by what it is like. */
export const SearchBar = ({
  text,
  onChangeText,
  autoFocus,
  onPress,
  filters = 0,
  onPressFilter,
  ...letters
}: SearchBarProps) => (
  <View style={styles.bar}>
    <View style={styles.row}>
      <CustomSearch
        value={text}
        onChangeText={onChangeText}
        autoFocus={autoFocus}
        onPress={onPress}
        placeholder={localize('baby.babyNames.searchBabynames')}
        style={styles.search}
      />
      <IconButton
        icon="list-filter"
        label={localize('memories.filters')}
        onPress={onPressFilter}
        circle={46}
        size={22}
        color={filters ? colors.white : colors.primary}
        backgroundColor={filters ? colors.primary : getColorWithOpacity(colors.primary, 0.1)}
      >
        {filters > 0 && (
          <View style={styles.count}>
            <CustomText
              {...type.caption}
              color={colors.white}
              fontFamily={fonts.fontSemibold}
              maxFontSizeMultiplier={1}
            >
              {filters}
            </CustomText>
          </View>
        )}
      </IconButton>
    </View>
    <LetterStrip selected={letters.letter} onPress={letters.onPressLetter} />
  </View>
);

const styles = StyleSheet.create({
  bar: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  search: { flex: 1 },
  count: {
    position: 'absolute',
    top: -6,
    right: -4,
    minWidth: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
  },
});
