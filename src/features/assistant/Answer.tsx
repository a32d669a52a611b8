import { htmlOf, plainText } from '@contract/rules/markdown';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { IconButton } from '@/components/buttons/IconButton';
import { Touch } from '@/components/buttons/Touch';
import { Bubble } from '@/components/chat/Bubble';
import { useDayNames } from '@/components/dates/useDayNames';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { userSelector } from '@/foundation/app/selectors';
import { shareMessage } from '@/foundation/share';
import type { Exchange } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { copy } from '@/platform/clipboard';
import { linksIn } from './links';

export const Avatar = ({ size = 30 }: { size?: number }) => <CustomImage image={images.askWfd} width={size} />;

/** What the assistant has said, and where in the app one can read on. */
export function Answer({ question, answer, at }: Exchange) {
  const { firstName } = useSelector(userSelector);
  const { dayAndTime } = useDayNames();
  const { text, said, links } = linksIn(answer);
  const words = plainText(said);
  const share = () =>
    shareMessage({
      message: localize('askKivo.askKivoQueAnsShareMsg', { userFirstName: firstName, question, answer: words }),
    });
  const copyWords = () =>
    copy(words).then(
      () => showToast({ text1: localize('askKivo.copied') }),
      () => {},
    );
  return (
    <Bubble
      note={
        <View style={styles.foot}>
          <CustomText {...type.caption}>{dayAndTime(at)}</CustomText>
          <IconButton icon="copy" label={localize('askKivo.copy')} size={18} color={tones.quiet} onPress={copyWords} />
          <IconButton icon="share" label={localize('askKivo.share')} size={18} color={tones.quiet} onPress={share} />
        </View>
      }
    >
      <CustomRenderHtml source={htmlOf(text)} />
      {links.map(({ title, open }) => (
        <Touch key={title} role="link" onPress={open} style={styles.link}>
          <CustomText {...type.link} style={styles.words}>
            {title}
          </CustomText>
          <Icon name="chevron-right" size={18} color={colors.primary} />
        </Touch>
      ))}
    </Bubble>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: RfW(20), minHeight: 44 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(8),
    minHeight: 44,
    paddingHorizontal: RfW(12),
    paddingVertical: RfH(8),
    borderRadius: RfH(12),
    backgroundColor: tones.tint,
  },
  words: { flex: 1 },
});
