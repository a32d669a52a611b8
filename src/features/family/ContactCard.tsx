import type { BabyAccess } from '@contract/access';
import { StyleSheet, View } from 'react-native';
import { CallButton } from '@/components/buttons/CallButton';
import { IconButton } from '@/components/buttons/IconButton';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { relationText } from './contacts';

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

/** Of somebody who has told it themselves. */
export const cardOf = ({ id, relation, user }: BabyAccess) => (
  <ContactCard key={id} name={user.displayName} kind={relationText(relation)} phoneNumber={user.phoneNumber} />
);

const styles = StyleSheet.create({
  card: { gap: RfH(10) },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: RfW(8) },
  words: { flex: 1, gap: 2 },
});
