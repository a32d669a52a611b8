import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { TextEntry, type TextEntryProps } from './TextEntry';

interface CustomSearchProps extends TextEntryProps {
  containerStyle?: StyleProp<ViewStyle>;
  leftIconImage?: ImageValue;
  isRightButtonVisible?: boolean;
  onRightButtonClickHandler?: () => void;
  rightText?: string;
  rightIconImage?: ImageValue;
}

/** The pill of every search. One that can't be edited is the way to a search screen. */
export const CustomSearch = memo(function CustomSearch({
  containerStyle,
  leftIconImage,
  isRightButtonVisible = false,
  onRightButtonClickHandler,
  rightText,
  rightIconImage,
  editable = true,
  placeholder = localize('common.search'),
  onPress,
  ...entry
}: CustomSearchProps) {
  const glass = leftIconImage ? (
    <CustomImage image={leftIconImage} width={RfH(20)} />
  ) : (
    <Icon name="search" size={20} color={tones.quiet} />
  );
  const button = isRightButtonVisible && (
    <Touch
      onPress={onRightButtonClickHandler}
      label={rightText ?? localize(entry.value ? 'common.clear' : 'common.search')}
      hitSlop={12}
    >
      {rightText ? (
        <CustomText {...type.link}>{rightText}</CustomText>
      ) : rightIconImage ? (
        <CustomImage image={rightIconImage} width={RfH(20)} />
      ) : (
        <Icon name="search" size={20} color={colors.primary} />
      )}
    </Touch>
  );
  if (editable)
    return (
      <TextEntry
        caption="hidden"
        placeholder={placeholder}
        placeholderTextColor={tones.quiet}
        returnKeyType="search"
        role="searchbox"
        {...entry}
        left={glass}
        showClearButton={!isRightButtonVisible}
        rightComponent={button}
        textInputInnerContainer={[styles.pill, containerStyle]}
      />
    );
  const words = (
    <>
      {glass}
      <CustomText {...type.body} color={tones.quiet} numberOfLines={1} style={styles.words}>
        {placeholder}
      </CustomText>
    </>
  );
  return (
    <View style={[styles.pill, styles.row, containerStyle]}>
      {onPress ? (
        <Touch onPress={onPress} label={placeholder} style={styles.way}>
          {words}
        </Touch>
      ) : (
        <View style={styles.way}>{words}</View>
      )}
      {button}
    </View>
  );
});

const styles = StyleSheet.create({
  pill: { minHeight: RfH(46), borderRadius: RfH(23), paddingVertical: RfH(6), paddingHorizontal: RfW(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(10),
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
  way: { flex: 1, minHeight: RfH(32), flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  words: { flex: 1 },
});
