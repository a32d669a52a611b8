import type { User } from '@contract/account';
import type { HealthDocument } from '@contract/documents';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';

/** "image/jpeg" is an image. */
export const isImage = ({ type }: { type: string }) => type.startsWith('image/');

interface DocumentCardProps {
  data: HealthDocument;
  user: Pick<User, 'id'>;
  onPress: () => void;
}

/** A document in a list. */
export function DocumentCard({ data, user, onPress }: DocumentCardProps) {
  const { title, createdDate, createdById, isPrivate, attachment } = data;
  const date = localize('document.uploadedOn', { uploadDate: formatDate(createdDate) });
  const isOwn = createdById === user.id;
  const note = isOwn ? isPrivate && localize('document.onlyYou') : localize('document.addedByOthers');
  return (
    <Touch onPress={onPress} label={[title, date, note].filter(Boolean).join(', ')} style={styles.row}>
      <CustomImage image={isImage(attachment) ? images.imageDoc : images.PDF} width={RfH(38)} />
      <View style={styles.words}>
        <CustomText {...type.value} numberOfLines={2}>
          {title}
        </CustomText>
        <CustomText {...type.quiet}>{date}</CustomText>
      </View>
      {!!note && <Icon name={isOwn ? 'lock' : 'users'} size={20} color={tones.quiet} />}
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(64), paddingVertical: RfH(10) },
  words: { flex: 1, gap: 2 },
});
