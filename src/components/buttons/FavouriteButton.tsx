import { StyleSheet, View } from 'react-native';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { Icon, type IconName } from '../pictures/Icon';
import { Touch } from './Touch';

const MARKED: Partial<Record<IconName, string>> = { heart: colors.roseRed, bookmark: colors.primary };

interface FavouriteButtonProps {
  icon?: 'heart' | 'bookmark';
  /** Until that is known its place stays free: it would turn from one to the other. */
  isOn?: boolean;
  /** On a picture it stands on a disc of its own. */
  isOnPicture?: boolean;
  /** Of what: "Favourite: First steps". */
  label: string;
  onPress: () => void;
}

/** Marks something as a favourite, or takes that back. */
export function FavouriteButton({ icon = 'heart', isOn, isOnPicture = false, label, onPress }: FavouriteButtonProps) {
  if (isOn === undefined) return <View style={styles.button} />;
  const color = isOn ? MARKED[icon] : colors.secondary;
  return (
    <Touch role="switch" aria-checked={isOn} label={label} onPress={onPress} style={styles.button}>
      <View style={isOnPicture && styles.disc}>
        <Icon name={icon} size={isOnPicture ? 20 : 24} color={color} fill={isOn ? color : 'none'} strokeWidth={2} />
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(colors.white, 0.94),
  },
});
