import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IconButton } from '@/components/buttons/IconButton';
import { Touch } from '@/components/buttons/Touch';
import { useToday } from '@/components/dates/useToday';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { hasUnreadSelector } from '@/features/notifications/useInbox';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { ageCalculator, birthOf } from '@/foundation/dates';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, responsiveFontSize, tones } from '@/foundation/theme';
import { BabyPhoto } from './BabyPhoto';
import { BabySwitcher } from './BabySwitcher';
import { HeaderBar, type HeaderBarProps, headerTexts } from './HeaderBar';
import { useOpenBabyProfile } from './navigation';
import { useWayBack, type WayBack } from './useWayBack';

export interface BabyHeaderProps extends WayBack, HeaderBarProps {
  /** What the usage report calls the screen. */
  screen?: string;
  showNotificationButton?: boolean;
  /** Over a banner the header takes the banner's colours. */
  titleColor?: string;
  subTitleColor?: string;
  switcherIconColor?: string;
  switcherBgColor?: string;
  /** Shows the babies, where the header may give way to another while they are in sight. */
  onSwitch?: () => void;
}

/** Who the screen is about: the current baby, with the way to the others. */
export function BabyHeader({
  screen = '',
  showNotificationButton = false,
  titleColor = colors.secondary,
  subTitleColor = tones.quiet,
  switcherIconColor = colors.primary,
  switcherBgColor = tones.tint,
  scrollY,
  backgroundColor,
  cardStyle,
  onSwitch,
  ...wayBack
}: BabyHeaderProps) {
  useWayBack(wayBack);
  const baby = useSelector(babyDetailSelector);
  const hasUnread = useSelector(hasUnreadSelector);
  const openProfile = useOpenBabyProfile();
  const [isSwitching, setSwitching] = useState(false);
  const today = useToday();

  const round = { color: switcherIconColor, backgroundColor: switcherBgColor };
  return (
    <HeaderBar scrollY={scrollY} backgroundColor={backgroundColor} cardStyle={cardStyle}>
      <Touch
        label={localize('baby.profileOf', { firstName: baby.firstName })}
        disabled={!baby.id}
        onPress={() => {
          trackEvent(AnalyticsEvents.baby_info_block.baby_profile_pressed, { screen });
          openProfile(baby);
        }}
      >
        <BabyPhoto baby={baby} color={switcherIconColor} />
      </Touch>
      {baby.firstName ? (
        <View style={headerTexts}>
          <CustomText
            {...type.section}
            fontSize={responsiveFontSize(19)}
            color={titleColor}
            numberOfLines={1}
            role="heading"
            aria-level={1}
          >
            {baby.firstName}
          </CustomText>
          <CustomText {...type.quiet} color={subTitleColor} numberOfLines={1}>
            {baby.dob && ageCalculator(birthOf(baby), today)}
          </CustomText>
        </View>
      ) : (
        <Skeleton bones={NAME_AND_AGE} style={headerTexts} />
      )}
      {showNotificationButton && (
        <Round
          {...round}
          icon="bell"
          label={localize(hasUnread ? 'baby.newNotifications' : 'profile.notifications')}
          marked={hasUnread}
          onPress={() => navigate('Notification_list')}
        />
      )}
      <Round
        {...round}
        icon="arrow-left-right"
        label={localize('baby.switchBaby')}
        onPress={() => {
          trackEvent(AnalyticsEvents.baby_info_block.baby_switcher_pressed, { screen });
          if (onSwitch) onSwitch();
          else setSwitching(true);
        }}
      />
      <BabySwitcher visible={isSwitching} onClose={() => setSwitching(false)} />
    </HeaderBar>
  );
}

interface RoundProps extends ComponentProps<typeof IconButton> {
  marked?: boolean;
}

const Round = ({ marked, ...button }: RoundProps) => (
  <IconButton circle={40} {...button}>
    {marked && <View style={styles.mark} />}
  </IconButton>
);

const NAME_AND_AGE = [
  { width: 80, height: 12 },
  { width: 130, height: 10, marginTop: 8 },
];

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: 8,
    right: 9,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: tones.danger,
  },
});
