import type { Banner } from '@contract/content';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StatusBar,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { OutOfReach } from '@/components/layout/OutOfReach';
import { useTabBar } from '@/components/layout/tabBar';
import { VirtualizedList } from '@/components/layout/VirtualizedList';
import { BabyHeader } from '@/features/babies/BabyHeader';
import { BabySwitcher } from '@/features/babies/BabySwitcher';
import { BannerPicture } from '@/features/banners/BannerPicture';
import { isAndroid } from '@/foundation/config';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { SCREEN } from './Block';

/** Its picture may still be unknown. */
export type HeaderBanner = Pick<Banner, 'metaData'> & Partial<Pick<Banner, 'image'>>;

interface HomeFrameProps {
  /** Its picture lies behind the top of the page and colours the header. */
  banner?: HeaderBanner;
  /** Behind the header that stays when the page is scrolled. */
  strip?: Banner;
  /** Under the header, over the picture. */
  top?: ReactNode;
  onRefresh: () => void;
  isRefreshing: boolean;
  children: ReactNode;
}

/** The header above the picture leaves with it; from here to there another takes its place. */
const LEAVES = 150;
const GONE = 200;

/** Under the picture until it is loaded. */
const GROUND = [tones.ring, tones.tint, getColorWithOpacity(colors.primary, 0)] as const;

/** iOS scrolls back by a tap on the status bar. */
const FAR_DOWN = 1700;

function headerColors({ metaData = {} }: HeaderBanner) {
  const name = metaData.baby_name_color ?? colors.white;
  return {
    titleColor: name,
    subTitleColor: getColorWithOpacity(name, metaData.baby_age_opacity ?? 0.9),
    switcherIconColor: metaData.baby_switcher_icon_color,
    switcherBgColor:
      metaData.baby_switcher_bg_color &&
      getColorWithOpacity(metaData.baby_switcher_bg_color, metaData.baby_switcher_bg_opacity),
  };
}

/** The page of the home screen: plain, or with a picture of the season behind its top. */
export function HomeFrame({ banner, strip, top, onRefresh, isRefreshing, children }: HomeFrameProps) {
  const insets = useSafeAreaInsets();
  const [scrollY] = useState(() => new Animated.Value(0));
  const [isScrolled, setScrolled] = useState(false);
  const [isFarDown, setFarDown] = useState(false);
  const list = useRef<FlatList<never>>(null);
  const followTabBar = useTabBar();
  const [isSwitching, setSwitching] = useState(false);
  const onSwitch = () => setSwitching(true);
  const header = { screen: SCREEN, showNotificationButton: true, exitApp: true, onSwitch };
  const below = { paddingTop: insets.top };

  function follow(event: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = event.nativeEvent.contentOffset;
    scrollY.setValue(y);
    setScrolled(y > LEAVES);
    setFarDown(isAndroid && y > FAR_DOWN);
    followTabBar(event);
  }
  const opacity = scrollY.interpolate({ inputRange: [LEAVES, GONE], outputRange: [0, 1], extrapolate: 'clamp' });
  const theme = banner && (!isScrolled || strip) ? banner.metaData?.status_bar_theme : undefined;
  return (
    <View style={styles.page}>
      {theme && <StatusBar barStyle={theme} />}
      {!banner && (
        <View style={below}>
          <BabyHeader {...header} scrollY={scrollY} />
        </View>
      )}
      {banner && isScrolled && (
        <Animated.View style={[styles.pinned, below, { opacity }]}>
          {strip && (
            <View style={StyleSheet.absoluteFill}>
              <BannerPicture image={strip.image} />
            </View>
          )}
          <BabyHeader {...header} {...(strip && headerColors(strip))} />
        </Animated.View>
      )}
      <VirtualizedList listref={list} onScroll={follow} onRefresh={onRefresh} isRefreshing={isRefreshing}>
        {banner && (
          <>
            <View style={styles.picture}>
              <LinearGradient colors={GROUND} style={StyleSheet.absoluteFill} />
              {banner.image ? <BannerPicture image={banner.image} /> : <View style={styles.coming} />}
            </View>
            <OutOfReach when={isScrolled} style={below}>
              <BabyHeader {...header} {...headerColors(banner)} />
            </OutOfReach>
          </>
        )}
        {top}
        <View style={styles.content}>{children}</View>
      </VirtualizedList>
      <BabySwitcher visible={isSwitching} onClose={() => setSwitching(false)} />
      {isFarDown && (
        <FloatingActionButton
          placement="left"
          icon="arrow-up"
          label={localize('dashBoard.toTop')}
          onPress={() => list.current?.scrollToOffset({ offset: 0 })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.pageBackground },
  pinned: {
    position: 'absolute',
    zIndex: 3,
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  coming: { aspectRatio: 1.13 },
  picture: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: { paddingHorizontal: RfW(16), paddingTop: RfH(14), paddingBottom: RfH(20), gap: RfH(16) },
});
