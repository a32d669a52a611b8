import type { BabyAccess } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { Loader } from '@/components/waiting/Loader';
import { CustomText, type } from '@/components/words/CustomText';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { openExternalUrl, thumbnailUrl } from '@/foundation/files';
import { makeCall } from '@/foundation/helpers';
import { phoneText } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { rightsText } from './contacts';

interface PersonCardProps {
  access: BabyAccess;
  isBusy: boolean;
  /** Opens what can be done with the access. */
  onMore?: () => void;
}

/** Somebody who may see a baby's records. */
export function PersonCard({ access, isBusy, onMore }: PersonCardProps) {
  const { displayName: name, email, phoneNumber, profileImage } = access.user;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <CustomImage
          image={thumbnailUrl(profileImage, ThumbnailTypeEnum.SMALL)}
          name={name}
          width={44}
          fit="cover"
          style={styles.photo}
        />
        <View style={styles.words}>
          <CustomText {...type.value}>{name}</CustomText>
          <CustomText {...type.quiet}>{rightsText(access)}</CustomText>
        </View>
        {isBusy ? (
          <Loader />
        ) : (
          onMore && <IconButton icon="ellipsis-vertical" label={localize('family.mayDo', { name })} onPress={onMore} />
        )}
      </View>
      {!!phoneNumber && (
        <Way
          icon="phone"
          text={phoneText(phoneNumber)}
          label={localize('family.callPerson', { name, phone: phoneText(phoneNumber) })}
          onPress={() => makeCall(phoneNumber)}
        />
      )}
      {!!email && (
        <Way
          icon="mail"
          text={email}
          label={localize('family.writeTo', { name, email })}
          onPress={() => openExternalUrl(`mailto:${email}`)}
        />
      )}
    </Card>
  );
}

interface WayProps {
  icon: IconName;
  text: string;
  label: string;
  onPress: () => void;
}

const Way = ({ icon, text, label, onPress }: WayProps) => (
  <Touch onPress={onPress} label={label} style={styles.way}>
    <Icon name={icon} size={18} color={tones.quiet} />
    <CustomText {...type.link} style={styles.words}>
      {text}
    </CustomText>
  </Touch>
);

const styles = StyleSheet.create({
  card: { paddingBottom: RfH(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), paddingBottom: RfH(6) },
  photo: { borderRadius: 22 },
  words: { flex: 1, gap: 2 },
  way: { flexDirection: 'row', alignItems: 'center', gap: RfW(10), minHeight: 44, marginLeft: RfW(12) },
});
