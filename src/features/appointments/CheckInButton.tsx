import type { Id } from '@contract/types';
import { StyleSheet, type ViewStyle } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { markAppointmentComplete } from './calls';

interface CheckInButtonProps {
  appointmentId: Id;
  /** What it is, for who doesn't see the card. */
  title: string;
  style?: ViewStyle;
}

/** Says in a list that the family has arrived. */
export function CheckInButton({ appointmentId, title, style }: CheckInButtonProps) {
  const [checkIn, isMarking] = useCall(markAppointmentComplete);
  return (
    <RoundedButton
      look="outline"
      title={localize('appointment.checkIn')}
      label={`${localize('appointment.checkIn')}: ${title}`}
      loader={isMarking}
      onPress={() => checkIn({ appointmentId })}
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({ button: { minHeight: 44, backgroundColor: colors.white } });
