import { StyleSheet } from 'react-native';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { Icon, type IconName } from '../pictures/Icon';
import { Touch } from './Touch';

/** What scrolls beneath it ends above it. */
export const ROOM_FOR_BUTTON = RfH(96);

interface FloatingActionButtonProps {
  onPress: () => void;
  /** What it does, for those who can't see its icon. */
  label: string;
  icon?: IconName;
  /** The corner in which it floats; `row` leaves it where it is put. */
  placement?: 'left' | 'right' | 'row';
}

/** What is done most on a screen, in reach of the thumb. Before a list without end: a keyboard never gets behind it. */
export const FloatingActionButton = ({
  onPress,
  label,
  icon = 'plus',
  placement = 'right',
}: FloatingActionButtonProps) => (
  <Touch
    onPress={onPress}
    label={label}
    style={[styles.button, placement !== 'row' && [styles.floats, { [placement]: RfW(16) }]]}
  >
    <Icon name={icon} size={28} color={colors.white} strokeWidth={2.2} />
  </Touch>
);

const styles = StyleSheet.create({
  floats: { position: 'absolute', bottom: RfH(20), zIndex: 10 },
  button: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
    boxShadow: `0 8px 20px ${getColorWithOpacity(colors.primary, 0.36)}`,
  },
});
