import { INTRO_SCREENS_PREFIX, type Introduced } from '@contract/codes';
import type { CmsSection } from '@contract/content';
import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { Unasked } from '@/components/dialogs/turns';
import { PageDots, Pager, type PagerHandle } from '@/components/layout/Pager';
import { useNavigationAround } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { cmsSearch } from '@/foundation/app/calls';
import { PAGE_SIZE } from '@/foundation/config';
import { thumbnailUrl } from '@/foundation/files';
import { alertBox } from '@/foundation/helpers';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY as KEY, type Key, saveToStorage } from '@/foundation/storage';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, SCREEN_HEIGHT } from '@/foundation/theme';

/** Whether somebody on this device went through the slides to the end, or needs none. */
const FINISHED: Record<Introduced, Key<'true'>> = {
  diaper: KEY.DIAPER_INTRO_SHOWN,
  feeding: KEY.FEEDING_INTRO_SHOWN,
  growth: KEY.GROWTH_INTRO_SHOWN,
  medicine: KEY.MEDICINE_INTRO_SHOWN,
  milestone: KEY.MILESTONE_INTRO_SHOWN,
  other: KEY.OTHER_ACTIVITIES_INTRO_SHOWN,
  pumping: KEY.PUMPING_INTRO_SHOWN,
  sleep: KEY.SLEEP_INTRO_SHOWN,
  symptoms: KEY.SYMPTOMS_INTRO_SHOWN,
  teething: KEY.TEETHING_INTRO_SHOWN,
  temperature: KEY.TEMPERATURE_INTRO_SHOWN,
  vaccination: KEY.VACCINATION_INTRO_SHOWN,
  routine: KEY.ROUTINE_INTRO_SHOWN,
  'ask-an-expert': KEY.ASK_EXPERT_INTRO_SHOWN,
};

const ONLY_WHEN_ASKED: Introduced[] = ['pumping', 'sleep', 'ask-an-expert'];

/**
 * The slides that introduce a feature: `intro.offer()` where there is nothing to show yet, `intro.skip()` for whoever uses
 * it already, `intro.show()` when somebody asks for them, `{intro.slides}` among what the screen draws.
 */
export function useIntro(feature: Introduced) {
  const isFocused = useIsFocused();
  const navigation = useNavigationAround();
  const [load] = useCall(cmsSearch, { quiet: true });
  const [sections, setSections] = useState<CmsSection[]>([]);
  const [open, setOpen] = useState<'offered' | 'asked'>();
  const [at, setAt] = useState(0);

  async function start(reason: 'offered' | 'asked') {
    const answer = await load({
      data: {
        page: 1,
        size: PAGE_SIZE,
        sortBy: 'id',
        sortOrder: 1,
        slug: INTRO_SCREENS_PREFIX + feature,
      },
    });
    if (!answer.ok && answer.superseded) return;
    // Whoever has gone on to log something needs no introduction when they come back.
    if (reason === 'offered' && navigation?.isFocused() === false) return;
    const found = (answer.ok && answer.data.results[0]?.sections) || sections;
    // Without a slide there would be no button to leave by.
    if (found.length) {
      setSections(found);
      setAt(0);
      setOpen(reason);
    } else if (reason === 'asked') alertBox(localize('common.couldNotLoad'));
  }

  const skip = () => saveToStorage(FINISHED[feature], 'true');
  function finish() {
    skip();
    setOpen(undefined);
  }
  const isLast = at === sections.length - 1;
  return {
    show: () => start('asked'),
    skip,
    offer: () => {
      if (!getFromStorage(FINISHED[feature]) && !ONLY_WHEN_ASKED.includes(feature)) start('offered');
    },
    slides: sections.length > 0 && (
      <Unasked value={open === 'offered' ? 'now' : undefined}>
        <Slides
          visible={!!open && isFocused}
          sections={sections}
          at={at}
          onSlide={setAt}
          onFinish={finish}
          onBack={() => isLast && open === 'asked' && setOpen(undefined)}
        />
      </Unasked>
    ),
  };
}

interface SlidesProps {
  visible: boolean;
  sections: CmsSection[];
  at: number;
  onSlide: (at: number) => void;
  onFinish: () => void;
  onBack: () => void;
}

function Slides({ visible, sections, at, onSlide, onFinish, onBack }: SlidesProps) {
  const pager = useRef<PagerHandle>(null);
  const { title, metadata = {} } = sections[at]!;
  const { ctaText, ctaTextColor, ctaButtonBackground } = metadata as Record<string, string | undefined>;
  const color = ctaButtonBackground ?? colors.primary;
  const isLast = at === sections.length - 1;
  return (
    <Sheet
      visible={visible}
      onClose={onBack}
      closes={{ outside: false }}
      label={title}
      scrolls={false}
      maxHeight={SCREEN_HEIGHT * 0.92}
      style={styles.sheet}
    >
      <Pager
        ref={pager}
        onPage={onSlide}
        pages={sections.map((section, place) => <Slide key={place} {...section} />)}
      />
      <Footer style={styles.foot}>
        <PageDots count={sections.length} page={at} color={color} />
        <RoundedButton
          title={ctaText || localize('common.next')}
          onPress={isLast ? onFinish : () => pager.current?.turnTo(at + 1)}
          style={{ backgroundColor: color }}
          titleStyle={{ color: ctaTextColor }}
        />
      </Footer>
    </Sheet>
  );
}

function Slide({ title, subTitle, image, metadata }: CmsSection) {
  const color = (metadata?.ctaButtonBackground as string) ?? colors.secondary;
  return (
    <View style={styles.slide}>
      <View style={StyleSheet.absoluteFill}>
        <CustomImage image={thumbnailUrl(image)} width="100%" height="100%" fit="cover" />
      </View>
      <CustomText {...type.page} color={color} role="heading" maxFontSizeMultiplier={1.4} style={styles.text}>
        {title}
      </CustomText>
      <CustomText {...type.body} color={color} style={[styles.text, styles.subTitle]}>
        {subTitle}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { height: SCREEN_HEIGHT * 0.92, paddingTop: 0 }, // the pictures reach the top
  slide: { flex: 1, justifyContent: 'flex-end', gap: RfH(8), paddingHorizontal: RfW(24), paddingBottom: RfH(136) },
  text: { textAlign: 'center' },
  subTitle: { minHeight: RfH(40) }, // two lines: the titles of all slides stand at one height
  foot: { position: 'absolute', bottom: 0, left: 0, right: 0, gap: RfH(20), paddingBottom: RfH(28) },
});
