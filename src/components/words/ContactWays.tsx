import { StyleSheet, View } from 'react-native';
import { openExternalUrl } from '@/foundation/files';
import { makeCall } from '@/foundation/helpers';
import { phoneText } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { colors, RfW } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon, type IconName } from '../pictures/Icon';
import { CustomText, type } from './CustomText';

interface ContactWaysProps {
  /** Whom they reach. */
  name: string;
  phoneNumber?: string;
  email?: string;
}

/** Where to reach somebody: a press calls or writes. */
export function ContactWays({ name, phoneNumber, email }: ContactWaysProps) {
  if (!phoneNumber && !email) return null;
  const phone = phoneNumber && phoneText(phoneNumber);
  return (
    <View style={styles.ways}>
      {phone && (
        <Way
          icon="phone"
          title={phone}
          label={localize('common.callPerson', { name, phone })}
          onPress={() => makeCall(phoneNumber)}
        />
      )}
      {!!email && (
        <Way
          icon="mail"
          title={email}
          label={localize('common.writeTo', { name, email })}
          onPress={() => openExternalUrl(`mailto:${email}`)}
        />
      )}
    </View>
  );
}

interface WayProps {
  icon: IconName;
  title: string;
  label: string;
  onPress: () => void;
}

const Way = ({ icon, title, label, onPress }: WayProps) => (
  <Touch onPress={onPress} label={label} style={styles.way}>
    <Icon name={icon} size={18} color={colors.primary} />
    <CustomText {...type.link} style={styles.title}>
      {title}
    </CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(20) },
  way: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), minHeight: 44, maxWidth: '100%' },
  title: { flexShrink: 1 },
});
