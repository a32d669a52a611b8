import { useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Footer, RoundedButton, type RoundedButtonProps } from '@/components/buttons/RoundedButton';
import { minutesAndSeconds, useCountdown } from '@/components/dates/useCountdown';
import { Sheet } from '@/components/dialogs/Sheet';
import { countOpen, Unasked } from '@/components/dialogs/turns';
import { CustomImage, type ImageValue } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { APP_UPDATE_URL } from '@/foundation/config';
import { openExternalUrl } from '@/foundation/files';
import { getCurrentRouteName, type RouteName } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, SCREEN_HEIGHT, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { isTyping } from '@/platform/keyboard';
import { restartApp } from '@/platform/restart';

interface BlockingScreenProps {
  visible: boolean;
  image: ImageValue;
  title: string;
  text: string;
  button: string;
  enabled?: boolean;
  onPress: () => void;
  /** A way past the screen, where there is one. */
  other?: Pick<RoundedButtonProps, 'title' | 'onPress'>;
}

/** Lies over everything while the app can't be used. The screens below keep what was typed. */
const BlockingScreen = ({
  visible,
  image,
  title,
  text,
  button,
  enabled = true,
  onPress,
  other,
}: BlockingScreenProps) => (
  // An iPhone would never show it beside a sheet that is open already.
  <Unasked value={Platform.OS === 'ios' ? 'now' : undefined}>
    <Sheet
      at="full"
      visible={visible}
      closes={{ back: false, outside: false }}
      label={title}
      scrolls={false}
      style={styles.page}
    >
      <View style={styles.picture}>
        <CustomImage
          image={image}
          width={SCREEN_WIDTH}
          height={SCREEN_HEIGHT}
          fit="cover"
          style={styles.art}
          fallback={
            <View style={styles.fallback}>
              <View style={styles.round}>
                <Icon name="cloud-off" size={RfH(72)} color={colors.primary} strokeWidth={1.2} />
              </View>
            </View>
          }
        />
      </View>
      <View style={styles.words}>
        <CustomText {...type.page} role="heading" aria-level={1} style={styles.text}>
          {title}
        </CustomText>
        <CustomText {...type.quiet} style={styles.text}>
          {text}
        </CustomText>
      </View>
      <Footer>
        <RoundedButton title={button} disabled={!enabled} onPress={onPress} />
        {other && <RoundedButton look="text" {...other} />}
      </Footer>
    </Sheet>
  </Unasked>
);

const PATIENCE = 2000;
/** They need no connection once they show, or say by themselves what waits for one. */
const NEVER_COVERED: (string | undefined)[] = [
  // whom to call in an emergency
  'BabyProfile',
  'EmergencyInformation',
  'BabyIdentificationCardScreen',
  'AskKivo',
  // what is being cooked, read or looked at
  'RecipeDetails',
  'RecipeSteps',
  'IngredientDetails',
  'ArticleDetail',
  'Parenting_Guides_Detail',
  'FaqDetails',
  'TeethingInformation',
  'BABY_NAMES_DETAILS',
  'MemoryDetailScreen',
  'MemoryImageSlideShow',
  // what is being written
  'Ask_Questions',
  'New_post',
  'Post_details',
] satisfies RouteName[];
/** A message that is open has said it already, and more: what became of the entry. */
const mayCover = () => !countOpen() && !NEVER_COVERED.includes(getCurrentRouteName());

/** A tunnel or a lift is over before anybody needs to hear of it. Timers and the last state work without a connection. */
export function NetworkInfo({ netInfo, handleRequest }: { netInfo: boolean; handleRequest: () => void }) {
  const [isLost, setLost] = useState(false);
  useEffect(() => {
    if (netInfo) return setLost(false);
    const timer = setInterval(() => {
      if (isTyping()) return; // it would take the words away
      clearInterval(timer);
      setLost(mayCover());
    }, PATIENCE);
    return () => clearInterval(timer);
  }, [netInfo]);
  return (
    <BlockingScreen
      visible={isLost && !netInfo}
      image={images.networkFailedBG}
      title={localize('shell.connectionLost')}
      text={localize('shell.connectionLostText')}
      button={localize('common.tryAgain')}
      onPress={handleRequest}
      other={{ title: localize('shell.goOnOffline'), onPress: () => setLost(false) }}
    />
  );
}

export interface Notice {
  title?: string;
  content?: string;
}

const WAIT = 300;

export function UnderMaintainanceModal({ title, content }: Notice) {
  const { left } = useCountdown(WAIT);
  return (
    <BlockingScreen
      visible
      image={images.underMaintenance}
      title={title || localize('shell.maintenance')}
      text={content || localize('shell.maintenanceText')}
      button={left ? minutesAndSeconds(left, ' : ') : localize('common.gotoHomepage')}
      enabled={!left}
      onPress={restartApp}
    />
  );
}

export const UpdateVersionModal = ({ title, content }: Notice) => (
  <BlockingScreen
    visible
    image={images.forceUpdate}
    title={title || localize('common.newUpdteAvailable')}
    text={content || localize('common.weHaveLotsofNewFeatureMsg')}
    button={localize('common.updateNow')}
    onPress={() => openExternalUrl(APP_UPDATE_URL)}
  />
);

/** The pictures leave the lower part of the screen to the words. */
const WORDS = 0.64;

const styles = StyleSheet.create({
  page: { backgroundColor: colors.white },
  fallback: { height: SCREEN_HEIGHT * WORDS, alignItems: 'center', justifyContent: 'center' },
  round: { padding: RfH(44), borderRadius: RfH(80), backgroundColor: tones.tint },
  // On a short screen the upper end of the picture makes room for the words.
  picture: { height: SCREEN_HEIGHT * WORDS, flexShrink: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  art: { marginBottom: SCREEN_HEIGHT * (WORDS - 1), flexShrink: 0 },
  words: { flexGrow: 1, gap: RfH(10), paddingHorizontal: RfW(32) },
  text: { textAlign: 'center' },
});
