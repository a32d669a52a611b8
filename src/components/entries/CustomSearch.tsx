import { StyleSheet } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH, tones } from '@/foundation/theme';
import { Icon } from '../pictures/Icon';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';

type CustomSearchProps = Pick<
  CustomTextInputProps,
  'value' | 'onChangeText' | 'placeholder' | 'onSubmitEditing' | 'autoFocus' | 'onPress' | 'style'
>;

/** The pill of every search. With `onPress` it is the way to a search screen. */
export const CustomSearch = ({ placeholder = localize('common.search'), ...search }: CustomSearchProps) => (
  <CustomTextInput
    caption="hidden"
    placeholder={placeholder}
    left={<Icon name="search" size={20} color={tones.quiet} />}
    role={search.onPress ? undefined : 'searchbox'}
    returnKeyType="search"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="off"
    clearable
    {...search}
    boxStyle={styles.pill}
  />
);

const styles = StyleSheet.create({
  pill: { minHeight: Math.max(44, RfH(46)), borderRadius: RfH(23), paddingVertical: RfH(6) },
});
