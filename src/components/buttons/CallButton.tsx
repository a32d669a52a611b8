import { StyleSheet } from 'react-native';
import { keepUnits, makeCall } from '@/foundation/helpers';
import { phoneText } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { Icon } from '../pictures/Icon';
import { CustomText } from '../words/CustomText';
import { Touch } from './Touch';

interface CallButtonProps {
  name: string;
  phoneNumber: string;
  /** What stands on it, where that is more than the number. */
  title?: string;
  color?: string;
}

/** Calls somebody who may be needed at once: large enough for a shaking hand. */
export const CallButton = ({
  name,
  phoneNumber,
  title = phoneText(phoneNumber),
  color = tones.good,
}: CallButtonProps) => (
  <Touch
    label={localize('common.callPerson', { name, phone: phoneText(phoneNumber) })}
    onPress={() => makeCall(phoneNumber)}
    style={[styles.call, { backgroundColor: getColorWithOpacity(color, 0.1) }]}
  >
    <Icon name="phone" size={20} color={color} />
    <CustomText
      fontFamily={fonts.fontSemibold}
      fontSize={responsiveFontSize(17)}
      maxFontSizeMultiplier={1.6} // the number stays on one line
      color={color}
      style={styles.number}
    >
      {keepUnits(title)}
    </CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(10),
    minHeight: RfH(50),
    paddingHorizontal: RfW(12),
    paddingVertical: RfH(6),
    borderRadius: RfH(14),
  },
  number: { flexShrink: 1 },
});
