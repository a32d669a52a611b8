import type { BabyAccess } from '@contract/access';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Loader } from '@/components/waiting/Loader';
import { ContactWays } from '@/components/words/ContactWays';
import { CustomText, type } from '@/components/words/CustomText';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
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
      <ContactWays {...{ name, phoneNumber, email }} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: RfH(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), paddingBottom: RfH(6) },
  photo: { borderRadius: 22 },
  words: { flex: 1, gap: 2 },
});
