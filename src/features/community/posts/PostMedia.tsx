import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { OnceOpen } from '@/components/dialogs/OnceOpen';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_WIDTH } from '@/foundation/theme';
import type { Media } from '../types';

const SHOWN = 3;
const HEIGHTS = [RfH(235), RfH(168), RfH(120)];

const isFilm = ({ type }: Media) => type.includes('video/');

/** Up to three of a post's photos and films; all of them, once one is pressed. */
export function PostMedia({ media }: { media: Media[] }) {
  const [opened, open] = useState<number>();
  const shown = media.slice(0, SHOWN);
  const hasMore = media.length > SHOWN;
  return (
    <View style={styles.row}>
      {shown.map((one, at) => (
        <Touch
          key={one.id}
          label={localize(isFilm(one) ? 'media.video' : 'media.photoNumber', { number: at + 1 })}
          onPress={() => open(at)}
          style={styles.tile}
        >
          <Still media={one} width={SCREEN_WIDTH / shown.length} height={HEIGHTS[shown.length - 1]!} />
          {hasMore && at === SHOWN - 1 && (
            <View style={[styles.over, styles.veil]}>
              <CustomText {...type.page} color={colors.white}>
                {SHOWN}+
              </CustomText>
            </View>
          )}
        </Touch>
      ))}
      <OnceOpen when={opened !== undefined}>
        <ImageViewer
          visible={opened !== undefined}
          onClose={() => open(undefined)}
          title={localize('document.attachment')}
          start={opened}
          media={media}
        />
      </OnceOpen>
    </View>
  );
}

/** The photo or film of a comment. */
export function CommentMedium({ media }: { media: Media }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Touch label={localize('media.photoNumber', { number: 1 })} onPress={() => setOpen(true)} style={styles.small}>
        <Still media={media} width={SMALL} height={SMALL} />
      </Touch>
      <OnceOpen when={isOpen}>
        <ImageViewer
          visible={isOpen}
          onClose={() => setOpen(false)}
          title={localize('document.attachment')}
          media={[media]}
        />
      </OnceOpen>
    </>
  );
}

interface StillProps {
  media: Media;
  /** As wide as it can get. */
  width: number;
  height: number;
}

const Still = ({ media, width, height }: StillProps) => (
  <>
    <CustomImage
      image={pictureUrl(media, width)}
      placeholder={images.dummyMemory}
      width="100%"
      height={height}
      fit="cover"
    />
    {isFilm(media) && (
      <View style={styles.over}>
        <Disc size={48} color={getColorWithOpacity(colors.secondary, 0.7)}>
          <Icon name="play" size={22} color={colors.white} fill={colors.white} />
        </Disc>
      </View>
    )}
  </>
);

const SMALL = RfH(144);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(6) },
  tile: { flex: 1, borderRadius: RfH(12), overflow: 'hidden' },
  small: { width: SMALL, borderRadius: RfH(12), overflow: 'hidden', marginTop: RfH(6) },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  veil: { backgroundColor: getColorWithOpacity(colors.secondary, 0.45) },
});
