import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { useBackKey, useNavigationAround } from '../navigation';
import { Icon } from '../pictures/Icon';
import { type ImageValue, Picture, type PictureStyle } from '../pictures/Picture';
import { type IconFamily, Icon as VectorIcon } from '../pictures/VectorIcon';
import { CustomText, type } from '../words/CustomText';
import { type MenuOption, MoreOptionCardWithIcon } from './MoreOptionCardWithIcon';

type Fit = 'cover' | 'contain' | 'fill' | 'none';

interface CustomHeaderProps {
  titleText: string;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  isBackButtonVisible?: boolean;
  /** In place of going back one screen; also answers the phone's back key. */
  onBackPressHandler?: () => void;
  leftComponent?: ReactNode;
  leftIconImage?: ImageValue;
  leftIconWidth?: number;
  leftIconHeight?: number;
  leftIconImageResize?: Fit;
  leftIconImageStyle?: StyleProp<PictureStyle>;
  centerComponent?: ReactNode;
  isRightButtonVisible?: boolean;
  /** Turns the button at the right into a menu. */
  dataForMoreOption?: MenuOption[];
  rightComponent?: ReactNode;
  onPressRightComponent?: () => void;
  rightText?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  rightIconImage?: ImageValue;
  rightIconWidth?: number;
  rightIconHeight?: number;
  rightIcon?: string;
  rightIconFamily?: IconFamily;
  rightIconColor?: string;
  /** What the button at the right does, for those who can't see its icon. */
  rightLabel?: string;
  onRightButtonClickHandler?: () => void;
  rightContainerStyle?: StyleProp<ViewStyle>;
}

/** The title bar of screens and full-screen sheets. */
export const CustomHeader = memo(function CustomHeader({
  titleText,
  titleStyle,
  containerStyle,
  isBackButtonVisible = true,
  onBackPressHandler,
  leftComponent,
  leftIconImage,
  leftIconWidth = RfW(29),
  leftIconHeight = RfH(29),
  leftIconImageResize = 'cover',
  leftIconImageStyle,
  centerComponent,
  isRightButtonVisible = false,
  dataForMoreOption = [],
  rightComponent,
  onPressRightComponent,
  rightText = '',
  rightTextStyle,
  rightIconImage,
  rightIconWidth = RfW(22),
  rightIconHeight = RfH(22),
  rightIcon = 'search-sharp',
  rightIconFamily = 'Ionicons',
  rightIconColor = colors.primary,
  rightLabel,
  onRightButtonClickHandler,
  rightContainerStyle,
}: CustomHeaderProps) {
  const navigation = useNavigationAround();
  const [menuOpen, setMenuOpen] = useState(false);
  const [rightWidth, setRightWidth] = useState(44);
  const hasMenu = dataForMoreOption.length > 0;

  const goBack = () => {
    trackEvent(AnalyticsEvents.common.back_pressed, { title: titleText });
    if (onBackPressHandler) onBackPressHandler();
    else if (navigation?.canGoBack()) navigation.goBack();
    else navigation?.navigate('HomeTab'); // a page opened by its address has nothing behind it
  };
  useBackKey(goBack);

  const right = () => {
    if (hasMenu) return <Icon name="ellipsis-vertical" />;
    if (rightComponent) return rightComponent;
    if (rightText) {
      return (
        <CustomText
          {...type.link}
          fontFamily={fonts.fontSemibold}
          numberOfLines={1}
          maxFontSizeMultiplier={1.4}
          style={rightTextStyle}
        >
          {rightText}
        </CustomText>
      );
    }
    if (rightIconImage) return <Picture image={rightIconImage} width={rightIconWidth} height={rightIconHeight} />;
    return <VectorIcon name={rightIcon} iconFamily={rightIconFamily} color={rightIconColor} size={RfH(24)} />;
  };
  const onRight = hasMenu
    ? () => setMenuOpen(true)
    : rightComponent
      ? onPressRightComponent
      : onRightButtonClickHandler;
  const nameOfRight = hasMenu
    ? localize('common.moreOptions')
    : (rightLabel ?? (rightText || localize('common.search')));

  return (
    <>
      <View style={[styles.bar, containerStyle]}>
        <View style={styles.side}>
          {isBackButtonVisible && (
            <Touch label={localize('common.back')} onPress={goBack} style={styles.button}>
              {leftComponent ??
                (leftIconImage ? (
                  <Picture
                    image={leftIconImage}
                    width={leftIconWidth}
                    height={leftIconHeight}
                    fit={leftIconImageResize}
                    style={leftIconImageStyle}
                  />
                ) : (
                  <Icon name="chevron-left" />
                ))}
            </Touch>
          )}
        </View>
        {!!titleText && (
          <CustomText
            {...type.title}
            role="heading"
            aria-level={1}
            numberOfLines={2}
            maxFontSizeMultiplier={1.6}
            style={[styles.title, titleStyle, { fontFamily: fonts.fontMedium }]}
          >
            {titleText}
          </CustomText>
        )}
        {centerComponent}
        <View style={[styles.side, styles.end, isRightButtonVisible && { minWidth: rightWidth }]}>
          {isRightButtonVisible && (
            <Touch
              label={nameOfRight}
              onPress={onRight}
              onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}
              style={[styles.button, rightContainerStyle]}
            >
              {right()}
            </Touch>
          )}
        </View>
      </View>
      {hasMenu && (
        <MoreOptionCardWithIcon
          modalVisible={menuOpen}
          closeModal={() => setMenuOpen(false)}
          data={dataForMoreOption}
        />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: RfH(56), paddingHorizontal: RfW(6) },
  // Both sides grow alike, so that the title stands in the middle; a long one takes the room that is left.
  side: { flex: 1, flexDirection: 'row', minWidth: 44 },
  end: { justifyContent: 'flex-end' },
  button: { minWidth: 44, minHeight: 44, paddingHorizontal: RfW(10), alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: '70%', minWidth: 0, flexShrink: 1, textAlign: 'center', fontSize: responsiveFontSize(19) },
});
