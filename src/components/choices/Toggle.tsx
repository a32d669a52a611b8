import { Switch, type SwitchProps } from 'react-native';
import { colors, getColorWithOpacity, tones } from '@/foundation/theme';

interface ToggleProps extends Pick<SwitchProps, 'value' | 'onValueChange' | 'disabled'> {
  label: string;
}

/** On or off. */
export const Toggle = ({ label, disabled, ...rest }: ToggleProps) => (
  <Switch
    {...rest}
    disabled={disabled}
    aria-label={label}
    trackColor={{ true: getColorWithOpacity(colors.primary, disabled ? 0.6 : 1), false: tones.fieldEdge }}
    thumbColor={colors.white}
    {...{ activeThumbColor: colors.white }} // the browser's name for it
  />
);
