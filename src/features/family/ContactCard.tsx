import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { makeCall } from '@/foundation/helpers';
import { phoneText } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';

interface ContactCardProps {
  name: string;
  /** Who it is: mother, paediatrician, neighbour. */
  kind: string;
  phoneNumber?: string;
  address?: string;
  onEdit?: () => void;
}

/** Somebody to call about a baby. The number is the button. */
export const ContactCard = ({ name, kind, phoneNumber, address, onEdit }: ContactCardProps) => (
  <Card style={styles.card}>
    <View style={styles.row}>
      <View style={styles.words}>
        <CustomText {...type.value}>{name}</CustomText>
        <CustomText {...type.quiet}>{kind}</CustomText>
        {!!address && (
          <CustomText {...type.caption} numberOfLines={2}>
            {address}
          </CustomText>
        )}
      </View>
      {onEdit && (
        <IconButton
          icon="pencil"
          label={localize('family.editPerson', { name })}
          size={20}
          color={colors.primary}
          onPress={onEdit}
        />
      )}
    </View>
    {!!phoneNumber && <CallButton name={name} phoneNumber={phoneNumber} />}
  </Card>
);

interface CallButtonProps {
  name: string;
  phoneNumber: string;
  /** What stands on it, where that is more than the number. */
  title?: string;
  color?: string;
}

export const CallButton = ({
  name,
  phoneNumber,
  title = phoneText(phoneNumber),
  color = tones.good,
}: CallButtonProps) => (
  <Touch
    label={localize('family.callPerson', { name, phone: phoneText(phoneNumber) })}
    onPress={() => makeCall(phoneNumber)}
    style={[styles.call, { backgroundColor: getColorWithOpacity(color, 0.1) }]}
  >
    <Icon name="phone" size={20} color={color} />
    <CustomText fontFamily={fonts.fontSemibold} fontSize={responsiveFontSize(17)} color={color} style={styles.number}>
      {title}
    </CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  card: { gap: RfH(10) },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: RfW(8) },
  words: { flex: 1, gap: 2 },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(10),
    minHeight: RfH(50),
    paddingHorizontal: RfW(12),
    borderRadius: RfH(14),
  },
  number: { flexShrink: 1 },
});
