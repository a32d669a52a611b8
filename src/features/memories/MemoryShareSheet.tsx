import type { Baby } from '@contract/babies';
import type { Attachment } from '@contract/files';
import type { Memory } from '@contract/memories';
import { StyleSheet, View } from 'react-native';
import { ShareSheet } from '@/components/dialogs/ShareSheet';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { milestonePicture, milestoneText } from '@/features/milestone/words';
import { formatDate } from '@/foundation/dates';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { fetchAndConvertImagesAndVideoToBase64, thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { ageThen } from './when';

interface MemoryShareSheetProps {
  visible: boolean;
  onClose: () => void;
  memory: Memory;
  baby: Baby;
  /** The photo or film that goes along. */
  medium?: Attachment;
}

/** Shares a memory: a photo as a card that says who it is and when, a film as it is. */
export function MemoryShareSheet({ visible, onClose, memory, baby, medium }: MemoryShareSheetProps) {
  const isFilm = !!medium?.type.includes('video/');
  const title = milestoneText(memory.milestone, memory.details);
  const who = `${baby.firstName}, ${ageThen(baby, memory.date)}`;
  const film = async () => (await fetchAndConvertImagesAndVideoToBase64([medium!]))[0];
  return (
    <ShareSheet
      visible={visible}
      onClose={onClose}
      title={localize('memories.shareMemory')}
      subject={title}
      // A film says nothing about itself.
      message={isFilm ? [title, who, memory.notes].filter(Boolean).join('\n') : memory.notes}
      file={isFilm ? film : undefined}
    >
      <View style={styles.card}>
        {medium ? (
          <Shown medium={medium} isFilm={isFilm} />
        ) : (
          <View style={styles.badge}>
            <CustomImage image={milestonePicture(memory.milestone)} width={96} />
          </View>
        )}
        <View style={styles.words}>
          <CustomText {...type.section} fontSize={21}>
            {title}
          </CustomText>
          {!medium && !!memory.notes && (
            <CustomText {...type.body} fontSize={15} numberOfLines={12}>
              {memory.notes}
            </CustomText>
          )}
          <View style={styles.line}>
            <CustomText {...type.value} fontSize={14.5}>
              {who}
            </CustomText>
            <CustomText {...type.quiet} fontSize={13.5}>
              {formatDate(memory.date, 'D MMMM YYYY')}
            </CustomText>
          </View>
        </View>
      </View>
    </ShareSheet>
  );
}

/** The whole photo, however it was held: chats cut off what is much higher than wide. */
function Shown({ medium, isFilm }: { medium: Attachment; isFilm: boolean }) {
  const ratio = (medium.height || 3) / (medium.width || 4);
  const height = Math.min((WIDTH - 2 * MARGIN) * ratio, HIGHEST);
  return (
    <View style={styles.photo}>
      <CustomImage
        image={thumbnailUrl(medium, ThumbnailTypeEnum.LARGE)}
        width={height / ratio}
        height={height}
        fit="cover"
        style={styles.round}
      />
      {isFilm && (
        <Disc size={56} color={getColorWithOpacity('#1C1B26', 0.55)} style={styles.film}>
          <Icon name="play" size={24} color={colors.white} fill={colors.white} />
        </Disc>
      )}
    </View>
  );
}

// The same on every phone: what is sent has nothing to do with the screen it was sent from.
const WIDTH = 328;
const HIGHEST = 350;
const MARGIN = 14;

const styles = StyleSheet.create({
  card: { width: WIDTH, backgroundColor: colors.white, overflow: 'hidden' },
  photo: { alignItems: 'center', justifyContent: 'center', marginTop: MARGIN },
  round: { borderRadius: 14 },
  film: { position: 'absolute' },
  badge: { alignItems: 'center', paddingTop: 24 },
  words: { gap: 6, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
});
