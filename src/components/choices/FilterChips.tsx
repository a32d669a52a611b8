import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfW } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

interface FilterChipsProps<Key> {
  filters: { key: Key; title: string }[];
  onRemove: (key: Key) => void;
}

/** Each filter that is set, to be taken off by a press. */
export const FilterChips = <Key extends string>({ filters, onRemove }: FilterChipsProps<Key>) =>
  filters.length > 0 && (
    <View style={styles.chips}>
      {filters.map(({ key, title }) => (
        <Touch
          key={key}
          label={localize('media.remove', { name: title })}
          onPress={() => onRemove(key)}
          style={styles.chip}
        >
          <CustomText {...type.quiet} color={colors.primary} fontFamily={fonts.fontMedium} style={styles.title}>
            {title}
          </CustomText>
          <Icon name="x" size={16} color={colors.primary} />
        </Touch>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: RfW(14),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.primary,
    backgroundColor: getColorWithOpacity(colors.primary, 0.1),
  },
  title: { flexShrink: 1 },
});
