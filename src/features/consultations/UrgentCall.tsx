import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { useEmergencyNumber } from '@/features/vaccination/emergencyNumbers';
import { makeCall } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';

/** Nobody waits here for an answer while a child is in danger. */
export function UrgentCall() {
  const number = useEmergencyNumber();
  if (!number) return null;
  return (
    <Touch onPress={() => makeCall(number)} style={styles.row}>
      <Icon name="phone" size={18} color={tones.danger} />
      <CustomText {...type.quiet} color={tones.danger} style={styles.words}>
        {localize('askanExpert.inCaseofAnyEmergency', { number })}
      </CustomText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(10),
    minHeight: 48,
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(8),
    borderRadius: RfH(14),
    backgroundColor: getColorWithOpacity(tones.danger, 0.07),
  },
  words: { flex: 1 },
});
