import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { images } from '@/assets/images';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { PageDots, Pager, type PagerHandle } from '@/components/layout/Pager';
import { useStack } from '@/components/navigation';
import { CustomImage, type ImageValue } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { useSettled } from './Steps';

const PICTURES: ImageValue[] = [
  images.introGrowth,
  images.introHealth,
  images.introSleep,
  images.introMemories,
  images.introFeeding,
  images.introCaregiver,
  images.introReminder,
  images.introActivities,
];

const tutorialSlides = PICTURES.map((image, at) => ({
  text: `onBoarding.tutorialScreens.screen${at + 1}Title`,
  subText: `onBoarding.tutorialScreens.screen${at + 1}SubTitle`,
  image,
}));
const LAST = tutorialSlides.length - 1;

const SlideView = ({ text, subText, image }: (typeof tutorialSlides)[number]) => (
  <View style={styles.slide}>
    <View style={styles.words}>
      <CustomText {...type.page} fontSize={responsiveFontSize(28)} role="heading" aria-level={1} style={styles.center}>
        {localize(text)}
      </CustomText>
      <CustomText {...type.quiet} fontSize={responsiveFontSize(16)} style={styles.center}>
        {localize(subText)}
      </CustomText>
    </View>
    <View style={styles.picture}>
      <CustomImage image={image} width="100%" height="100%" />
    </View>
  </View>
);

/** What the app is good for, shown once before the first sign-in. */
export default function IntroScreen() {
  const navigation = useStack();
  const insets = useSafeAreaInsets();
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const isSettled = useSettled(page);
  const turnOn = () => pager.current?.turnTo(page + 1);

  function finish() {
    saveToStorage(LOCAL_STORAGE_DATA_KEY.TUTORIAL_SHOWN, true);
    navigation.replace('Landing');
  }
  return (
    <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <View style={StyleSheet.absoluteFill}>
        <CustomImage image={images.screen_bg} width="100%" height="100%" fit="cover" />
      </View>
      <View style={styles.top}>
        {page > 0 && page < LAST && (
          <Touch onPress={finish} style={styles.skip}>
            <CustomText {...type.link}>{localize('common.skip')}</CustomText>
          </Touch>
        )}
      </View>
      <Pager
        ref={pager}
        locked={page === 0}
        onPage={setPage}
        pages={tutorialSlides.map((slide) => <SlideView key={slide.text} {...slide} />)}
      />
      <Footer style={[styles.foot, { pointerEvents: isSettled ? 'auto' : 'none' }]}>
        {page === 0 ? (
          <Touch onPress={turnOn} label={localize('common.next')} style={styles.first}>
            <CustomImage image={images.next_intro} width={RfH(84)} />
          </Touch>
        ) : (
          <>
            <PageDots count={tutorialSlides.length} page={page} />
            <RoundedButton
              title={localize(page === LAST ? 'onBoarding.getStarted' : 'common.continue')}
              right={<Icon name="arrow-right" size={20} color={colors.white} />}
              onPress={page === LAST ? finish : turnOn}
            />
          </>
        )}
      </Footer>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.pageBackground },
  top: { height: RfH(56), alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: RfW(12) },
  skip: { minWidth: 44, minHeight: 44, paddingHorizontal: RfW(8), alignItems: 'center', justifyContent: 'center' },
  slide: { flex: 1 },
  words: { minHeight: RfH(124), justifyContent: 'flex-end', paddingHorizontal: RfW(24), gap: RfH(10) },
  center: { textAlign: 'center' },
  picture: { flex: 1, marginVertical: RfH(20), marginHorizontal: RfW(8) },
  foot: { height: RfH(132), justifyContent: 'flex-end', paddingHorizontal: RfW(20), gap: RfH(24) },
  first: { alignSelf: 'center' },
});
