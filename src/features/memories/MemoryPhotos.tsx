import type { Attachment } from '@contract/files';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { type MenuOption, MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { Pager } from '@/components/layout/Pager';
import { useStack } from '@/components/navigation';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { pictureUrl, thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/foundation/theme';
import { MemoryWords, type MemoryWordsProps } from './MemoryWords';

interface MemoryPhotosProps extends MemoryWordsProps {
  page: number;
  setPage: (page: number) => void;
  options: MenuOption[];
  share: () => void;
}

const isFilm = ({ type: mime }: Attachment) => mime.includes('video/');

/** The colour of the photo, so dark that white words can be read on it. */
function groundOf({ averageColor = '#3D3A50' }: Attachment) {
  const parts = [1, 3, 5].map((at) => Math.round(Number.parseInt(averageColor.slice(at, at + 2), 16) * 0.16));
  return `rgb(${parts.map((part) => part + 12).join(', ')})`;
}

/** Photos that were taken upright fill the screen; the others keep their shape, and stand before their own colours. */
export function MemoryPhotos({ memory, baby, page, setPage, options, share }: MemoryPhotosProps) {
  const navigation = useStack();
  const insets = useSafeAreaInsets();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isViewing, setViewing] = useState(false);
  const media = memory.images;
  const shown = media[page] ?? media[0]!;
  const ground = groundOf(shown);
  return (
    <View style={[styles.page, { backgroundColor: ground }]}>
      <StatusBar barStyle="light-content" />
      <View style={StyleSheet.absoluteFill}>
        <Pager
          onPage={setPage}
          pages={media.map((one, at) => (
            <Touch
              key={one.id}
              label={localize(isFilm(one) ? 'media.play' : 'memories.wholePhoto')}
              focusable={at === page}
              onPress={() => setViewing(true)}
              style={styles.photo}
            >
              {Math.abs(at - page) <= 1 && <Photo photo={one} top={insets.top} />}
            </Touch>
          ))}
        />
      </View>
      <LinearGradient
        pointerEvents="none"
        colors={[getColorWithOpacity('#14121C', 0.5), 'rgba(20, 18, 28, 0)']}
        style={[styles.veil, styles.upper]}
      />
      <View style={[styles.bar, { top: insets.top + RfH(8) }]}>
        <Round icon="chevron-left" label={localize('common.back')} onPress={navigation.goBack} />
        {media.length > 1 && (
          <CustomText {...type.quiet} color={colors.white} style={styles.number}>
            {localize('media.page', { page: page + 1, pages: media.length })}
          </CustomText>
        )}
        <View style={styles.pair}>
          <Round icon="share" label={localize('memories.shareMemory')} onPress={share} />
          <Round icon="ellipsis-vertical" label={localize('common.moreOptions')} onPress={() => setMenuOpen(true)} />
        </View>
      </View>
      <LinearGradient
        colors={['rgba(20, 18, 28, 0)', ground]}
        locations={[0, 0.34]}
        style={[styles.tell, { paddingBottom: insets.bottom + RfH(28) }]}
      >
        <ScrollView showsVerticalScrollIndicator={false} style={styles.scroll}>
          <MemoryWords memory={memory} baby={baby} color={colors.white} />
        </ScrollView>
      </LinearGradient>
      <MoreOptionCardWithIcon visible={isMenuOpen} onClose={() => setMenuOpen(false)} options={options} />
      <ImageViewer
        visible={isViewing}
        onClose={() => setViewing(false)}
        media={media}
        start={page}
        date={memory.date}
        canShare
      />
    </View>
  );
}

/** Between the bar and the words. */
const MIDDLE = 0.37;
const PLAY = 68;

function Photo({ photo, top }: { photo: Attachment; top: number }) {
  const ratio = (photo.height || 3) / (photo.width || 4);
  const isTall = ratio > 1.15;
  const height = isTall ? SCREEN_HEIGHT : SCREEN_WIDTH * ratio;
  const above = Math.max(top + RfH(72), SCREEN_HEIGHT * MIDDLE - height / 2);
  return (
    <View style={!isTall && { paddingTop: above }}>
      {!isTall && (
        <CustomImage
          image={thumbnailUrl(photo, ThumbnailTypeEnum.SMALL)}
          blur={30}
          width={SCREEN_WIDTH}
          height={SCREEN_HEIGHT}
          fit="cover"
          style={styles.behind}
        />
      )}
      <CustomImage
        image={pictureUrl(photo, isTall ? SCREEN_HEIGHT : SCREEN_WIDTH)}
        placeholder={images.dummyMemory}
        width={SCREEN_WIDTH}
        height={height}
        fit="cover"
      />
      {isFilm(photo) && (
        <Disc
          size={PLAY}
          color={DISC}
          style={[styles.film, { top: (isTall ? SCREEN_HEIGHT * MIDDLE : above + height / 2) - PLAY / 2 }]}
        >
          <Icon name="play" size={30} color={colors.white} fill={colors.white} />
        </Disc>
      )}
    </View>
  );
}

const Round = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Touch onPress={onPress} label={label} style={styles.round}>
    <Icon name={icon} size={22} color={colors.white} strokeWidth={2} />
  </Touch>
);

const DISC = getColorWithOpacity('#14121C', 0.45);

const styles = StyleSheet.create({
  page: { flex: 1 },
  photo: { flex: 1 },
  behind: { position: 'absolute', left: 0, top: 0, opacity: 0.55 },
  veil: { position: 'absolute', left: 0, right: 0 },
  upper: { top: 0, height: RfH(140) },
  bar: {
    position: 'absolute',
    left: RfW(16),
    right: RfW(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  pair: { flexDirection: 'row', gap: RfW(10) },
  round: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DISC,
  },
  number: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14, overflow: 'hidden', backgroundColor: DISC },
  film: { position: 'absolute', alignSelf: 'center' },
  tell: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: RfH(70), paddingHorizontal: RfW(22) },
  scroll: { maxHeight: SCREEN_HEIGHT * 0.5, flexGrow: 0 },
});
