import type { Upload } from '@contract/files';
import { lazy, Suspense, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CONFIG } from '@/foundation/config';
import { formatDate } from '@/foundation/dates';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { fetchAndConvertImagesAndVideoToBase64, formatSize, thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_WIDTH } from '@/foundation/theme';
import { share } from '@/platform/share';
import { Touch } from '../buttons/Touch';
import { Stage, StageBar } from '../layout/Stage';
import { moveTo } from '../motion';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { ZoomImage } from './ZoomImage';

/** Few records hold a video, and its player is large. */
const VideoPlayer = lazy(() => import('./VideoPlayer'));

/** A stored file; or just an address, for a picture that is on the phone still or belongs to no record. */
export type ViewerMedia = Partial<Upload> & { url?: string };

interface PagesProps {
  media: readonly ViewerMedia[];
  /** The page that opens first. */
  start?: number;
  title?: string;
  onClose: () => void;
  /** When they were taken. */
  date?: string | null;
  canShare?: boolean;
}

/** Photos and videos full screen, one a page. */
export const ImageViewer = ({ visible, ...pages }: PagesProps & { visible: boolean }) => (
  <Stage visible={visible} onClose={pages.onClose} label={pages.title || localize('media.viewer')}>
    <Pages {...pages} />
  </Stage>
);

const isVideo = ({ type = '' }: ViewerMedia) => type.includes('video/');
const filmOf = (media?: ViewerMedia) =>
  media?.original && isVideo(media) ? `${CONFIG.BASE_IMAGE_URL}/${media.original}` : undefined;
const stillOf = (media: ViewerMedia) =>
  media.url ?? thumbnailUrl(media, isVideo(media) ? ThumbnailTypeEnum.LARGE : undefined);

/** "5 Mar 2024 | 1.2 MB", as far as it is known. */
export const infoOf = ({ size }: ViewerMedia, date?: string | null) =>
  [date && formatDate(date), size && formatSize(size)].filter(Boolean).join(' | ');

async function shareMedia(media: ViewerMedia) {
  try {
    const [url] = await fetchAndConvertImagesAndVideoToBase64([media as Upload]);
    await share({ url });
  } catch {
    // the photo stays on the screen, and its button within reach
  }
}

function Pages({ media, start = 0, title, onClose, date, canShare }: PagesProps) {
  const last = media.length - 1;
  const [at, setAt] = useState(Math.min(start, Math.max(0, last)));
  // Whoever pressed a film wants to see it, not to press once more.
  const [video, setVideo] = useState(() => filmOf(media[at]));
  const [offset] = useState(() => new Animated.Value(-at * SCREEN_WIDTH));

  function turnTo(page: number) {
    const next = Math.min(last, Math.max(0, page));
    setAt(next);
    moveTo(offset, -next * SCREEN_WIDTH, 220).start();
  }
  function swipe(distance: number, released: boolean) {
    if (!released) offset.setValue(distance - at * SCREEN_WIDTH);
    else turnTo(Math.abs(distance) > SCREEN_WIDTH / 6 ? at - Math.sign(distance) : at);
  }

  const nameOf = (page: number) => localize('media.page', { page: page + 1, pages: media.length });
  const shown = media[at];
  const info = shown && infoOf(shown, date);
  return (
    <View style={styles.fill}>
      <StageBar title={title} onClose={onClose} onShare={canShare && shown ? () => shareMedia(shown) : undefined} />
      <Animated.View style={[styles.strip, { transform: [{ translateX: offset }] }]}>
        {media.map((each, page) => (
          <View key={page} style={styles.page} aria-hidden={page !== at}>
            {Math.abs(page - at) <= 1 && (
              <ZoomImage
                image={stillOf(each) ?? images.noImage}
                label={last > 0 ? nameOf(page) : title}
                active={page === at}
                onSwipe={last > 0 ? swipe : undefined}
              >
                {isVideo(each) && <Play active={page === at} onPress={() => setVideo(filmOf(each))} />}
              </ZoomImage>
            )}
          </View>
        ))}
      </Animated.View>
      <View style={[styles.foot, !!info && last > 0 && styles.apart]} pointerEvents="box-none">
        {!!info && (
          <View style={styles.info}>
            <CustomText {...type.caption} color={colors.white}>
              {info}
            </CustomText>
          </View>
        )}
        {last > 0 && (
          <View style={styles.dots}>
            {media.map((_, page) => (
              <Touch
                key={page}
                onPress={() => turnTo(page)}
                label={nameOf(page)}
                aria-current={page === at ? 'page' : undefined}
                style={styles.toPage}
              >
                <View style={[styles.dot, page === at && styles.current]} />
              </Touch>
            ))}
          </View>
        )}
      </View>
      {video && (
        <Suspense>
          <VideoPlayer uri={video} onClose={() => setVideo(undefined)} />
        </Suspense>
      )}
    </View>
  );
}

/** Can be reached on its own page alone: a browser would scroll to a button that takes the focus elsewhere. */
function Play({ active, onPress }: { active: boolean; onPress: () => void }) {
  const icon = <Icon name="play" size={30} color={colors.white} fill={colors.white} />;
  return (
    <View style={styles.centre} pointerEvents="box-none">
      {active ? (
        <Touch onPress={onPress} label={localize('media.play')} style={styles.play}>
          {icon}
        </Touch>
      ) : (
        <View style={styles.play}>{icon}</View>
      )}
    </View>
  );
}

const DOT = RfH(8);

const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  strip: { flex: 1, flexDirection: 'row' },
  page: { width: SCREEN_WIDTH },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getColorWithOpacity(colors.secondary, 0.8),
  },
  foot: {
    position: 'absolute',
    bottom: RfH(40),
    left: 16,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(16),
  },
  apart: { justifyContent: 'space-between' },
  info: {
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(8),
    borderRadius: 20,
    backgroundColor: getColorWithOpacity(colors.secondary, 0.8),
  },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', flexShrink: 1 },
  toPage: { width: 3 * DOT, height: 44, alignItems: 'center', justifyContent: 'center' },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: getColorWithOpacity(colors.white, 0.45) },
  current: { backgroundColor: colors.white, transform: [{ scale: 1.25 }] },
});
