import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { TouchIf } from '../buttons/Touch';
import { Toggle } from '../choices/Toggle';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon, type IconName, Onward } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

const EVENTS: Record<string, string | undefined> = {
  profile: AnalyticsEvents.userProfile.item_pressed,
  'baby-profile': AnalyticsEvents.babyProfile.item_pressed,
  more: AnalyticsEvents.more.item_pressed,
};

export interface MenuListProps {
  title: string;
  /** A second, quiet line. */
  category?: string;
  iconName?: IconName;
  /** In place of an icon. */
  leftImage?: ImageValue;
  leftImageComponent?: ReactNode;
  /** Of title and icon. */
  color?: string;
  onPress?: () => void;
  isHideRightIcon?: boolean;
  /** Beside the arrow, or in its place. */
  rightImageComponent?: ReactNode;
  isToggleShow?: boolean;
  toggleValue?: boolean;
  onTogglePress?: (value: boolean) => void;
  /** Of the switch. */
  disabled?: boolean;
  isHideBottomBorder?: boolean;
  /** Reports each press, under the name that the usage report has for the screen. */
  isTrackEvent?: boolean;
  screen?: string;
}

/** One row of a menu: a place to go, or something to switch. */
export const MenuListComponent = memo(function MenuListComponent({
  title,
  category,
  iconName,
  leftImage,
  leftImageComponent,
  color,
  onPress,
  isToggleShow = false,
  toggleValue = false,
  onTogglePress,
  disabled,
  isHideRightIcon = isToggleShow,
  rightImageComponent,
  isHideBottomBorder = false,
  isTrackEvent = false,
  screen = '',
}: MenuListProps) {
  function press() {
    const event = isTrackEvent && EVENTS[screen];
    if (event) trackEvent(event, { value: title });
    onPress?.();
  }
  return (
    <View style={[styles.row, !isHideBottomBorder && styles.line]}>
      <TouchIf onPress={onPress && press} style={styles.place}>
        {leftImageComponent}
        {!!leftImage && <CustomImage image={leftImage} width={26} />}
        {iconName && <Icon name={iconName} size={22} color={color ?? colors.primary} />}
        <View style={styles.texts}>
          <CustomText {...type.body} color={color ?? type.body.color}>
            {title}
          </CustomText>
          {!!category && <CustomText {...type.caption}>{capitalizeFirstLetter(category)}</CustomText>}
        </View>
        {!isHideRightIcon && <Onward />}
        {rightImageComponent}
      </TouchIf>
      {isToggleShow && <Toggle label={title} value={toggleValue} disabled={disabled} onValueChange={onTogglePress} />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  line: { borderBottomWidth: 1, borderBottomColor: tones.separator },
  place: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(14),
    minHeight: RfH(54),
    paddingVertical: RfH(8),
  },
  texts: { flex: 1, gap: 2 },
});
