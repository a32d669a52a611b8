import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { type MenuOption, MoreOptionCardWithIcon } from '../dialogs/MoreOptionCardWithIcon';
import { useBackKey, useNavigationAround } from '../navigation';
import { Icon, type IconName } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { useWidth } from './useWidth';

interface CustomHeaderProps {
  titleText: string;
  isBackButtonVisible?: boolean;
  /** In place of going back one screen; also answers the phone's back key. */
  onBackPressHandler?: () => void;
  /** The button at the right, which is there when it does something: a word, or an icon with a name. */
  onPressRight?: () => void;
  rightText?: string;
  rightIcon?: IconName;
  rightLabel?: string;
  /** Another button before it, as wide as a thumb. */
  besideRight?: ReactNode;
  /** A menu in that button's place. */
  dataForMoreOption?: MenuOption[];
}

const BESIDE = 48;

/** What a button for going back does. */
export function useBackButton(title: string, instead?: () => void) {
  const navigation = useNavigationAround();
  return () => {
    trackEvent(AnalyticsEvents.common.back_pressed, { title });
    if (instead) instead();
    else if (navigation?.canGoBack()) navigation.goBack();
    else navigation?.navigate('HomeTab'); // a page opened by its address has nothing behind it
  };
}

/** The title bar of screens and full-screen sheets. */
export const CustomHeader = memo(function CustomHeader({
  titleText,
  isBackButtonVisible = true,
  onBackPressHandler,
  onPressRight,
  rightText,
  rightIcon,
  rightLabel = rightText,
  besideRight,
  dataForMoreOption = [],
}: CustomHeaderProps) {
  const [menuOpen, setMenuOpen] = useState(false);
  const [rightWidth, measureRight] = useWidth(44);
  const hasMenu = dataForMoreOption.length > 0;
  const hasRight = hasMenu || !!onPressRight;

  const goBack = useBackButton(titleText, onBackPressHandler);
  useBackKey(goBack);

  return (
    <>
      <View style={styles.bar}>
        <View style={styles.side}>
          {isBackButtonVisible && (
            <Touch label={localize('common.back')} onPress={goBack} style={styles.button}>
              <Icon name="chevron-left" />
            </Touch>
          )}
        </View>
        {!!titleText && (
          <CustomText
            {...type.title}
            fontFamily={fonts.fontSemibold}
            role="heading"
            aria-level={1}
            numberOfLines={2}
            maxFontSizeMultiplier={1.6}
            style={styles.title}
          >
            {titleText}
          </CustomText>
        )}
        <View style={[styles.side, styles.end, hasRight && { minWidth: rightWidth + (besideRight ? BESIDE : 0) }]}>
          {besideRight}
          {hasRight && (
            <Touch
              label={hasMenu ? localize('common.moreOptions') : rightLabel}
              onPress={hasMenu ? () => setMenuOpen(true) : onPressRight}
              onLayout={measureRight}
              style={styles.button}
            >
              {hasMenu && <Icon name="ellipsis-vertical" />}
              {!hasMenu && rightIcon && <Icon name={rightIcon} size={22} color={colors.primary} />}
              {!hasMenu && !!rightText && (
                <CustomText
                  {...type.link}
                  fontFamily={fonts.fontSemibold}
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.4}
                >
                  {rightText}
                </CustomText>
              )}
            </Touch>
          )}
        </View>
      </View>
      {hasMenu && (
        <MoreOptionCardWithIcon visible={menuOpen} onClose={() => setMenuOpen(false)} options={dataForMoreOption} />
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
  // The sign over the last letter of दवाएँ leans out of it.
  title: {
    paddingHorizontal: 2,
    maxWidth: '70%',
    minWidth: 0,
    flexShrink: 1,
    textAlign: 'center',
    fontSize: responsiveFontSize(19),
  },
});
