import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Icon } from '@/components/pictures/Icon';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { colors } from '@/foundation/theme';

interface IconWithTextProps {
  text: string;
  /** Begins the name of its analytics event. */
  screen?: string;
  onPress: () => void;
}

/** The way from a timer to its form. */
export const IconWithText = ({ text, screen = '', onPress }: IconWithTextProps) => (
  <RoundedButton
    look="text"
    title={text}
    left={<Icon name="keyboard" size={20} color={colors.primary} />}
    onPress={() => {
      trackEvent(screen + AnalyticsEvents.activities.enter_manually_button_pressed);
      onPress();
    }}
  />
);
