import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_WIDTH } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Stage, StageBar } from '../layout/Stage';
import { moveTo } from '../motion';
import type { ImageValue } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { ZoomImage } from './ZoomImage';

interface ViewerPage {
  image: ImageValue;
  /** The line at the foot: see `mediaInfo`. */
  info?: string;
  /** Makes the picture the still of a video. */
  onPlay?: () => void;
}

interface PagesProps {
  pages: ViewerPage[];
  /** The page that opens first. */
  start?: number;
  title?: string;
  onClose?: () => void;
  onShare?: (page: number) => void;
  springsBack?: boolean;
}

interface ViewerProps extends PagesProps {
  visible: boolean;
  /** Overlays that open over the viewer: iOS shows them only from inside it. */
  children?: ReactNode;
}

/** Photos and videos one by one on black. A single picture is a viewer with one page. */
export const Viewer = ({ visible, children, ...pages }: ViewerProps) => (
  <Stage visible={visible} onClose={pages.onClose} label={pages.title || localize('media.viewer')}>
    <Pages {...pages} />
    {children}
  </Stage>
);

function Pages({ pages, start = 0, title, onClose, onShare, springsBack }: PagesProps) {
  const last = pages.length - 1;
  const [at, setAt] = useState(Math.min(start, Math.max(0, last)));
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

  const nameOf = (page: number) => localize('media.page', { page: page + 1, pages: pages.length });
  const info = pages[at]?.info;
  return (
    <View style={styles.fill}>
      <StageBar title={title} onClose={onClose} onShare={onShare && (() => onShare(at))} />
      <Animated.View style={[styles.strip, { transform: [{ translateX: offset }] }]}>
        {pages.map(({ image, onPlay }, page) => (
          <View key={page} style={styles.page} aria-hidden={page !== at}>
            {Math.abs(page - at) <= 1 && (
              <ZoomImage
                image={image}
                label={nameOf(page)}
                active={page === at}
                onSwipe={last > 0 ? swipe : undefined}
                springsBack={springsBack}
              >
                {onPlay && <Play active={page === at} onPress={onPlay} />}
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
            {pages.map((_, page) => (
              <Touch
                key={page}
                onPress={() => turnTo(page)}
                label={nameOf(page)}
                aria-current={page === at ? 'page' : undefined}
                hitSlop={{ top: 18, bottom: 18, left: 3, right: 3 }}
                style={[styles.dot, page === at && styles.current]}
              />
            ))}
          </View>
        )}
      </View>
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
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: DOT, flexShrink: 1 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: colors.inactivedotColorBlurPrimary },
  current: { backgroundColor: colors.primary },
});
