import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { pictureUrl } from '@/foundation/files';
import { capitalizeFirstLetter, decodeHtmlEntities } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, LETTER_SCALE, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { BookmarkIcon } from './BookmarkIcon';
import type { Article } from './documents';

export interface ArticleTileProps {
  article: Article;
  /** Where the words stand: under the picture, on it, or at its side. */
  look?: 'below' | 'over' | 'beside';
  /** As wide as the page, unless told. */
  width?: number;
  /** What the usage report calls this place. */
  screen: string;
  hasBookmark?: boolean;
  /** Before the article opens, for a sheet that has to close. */
  onOpen?: () => void;
}

export const FULL_WIDTH = SCREEN_WIDTH - 2 * RfW(16);
const SHAPE = 300 / 157;
const SMALL = RfW(96);

/** An article among others. */
export const ArticleTile = memo(function ArticleTile({
  article,
  look = 'below',
  width = FULL_WIDTH,
  screen,
  hasBookmark = false,
  onOpen,
}: ArticleTileProps) {
  const { slug, image, author, primaryCategory } = article;
  const title = decodeHtmlEntities(article.title);
  const isBeside = look === 'beside';
  const pictureWidth = isBeside ? SMALL : width;
  function open() {
    trackEvent(AnalyticsEvents.common.articles_pressed, { screen });
    onOpen?.();
    navigate('ArticleDetail', { slug });
  }
  const picture = (
    <CustomImage
      image={pictureUrl(image, pictureWidth)}
      fit="cover"
      width={pictureWidth}
      height={isBeside ? SMALL : pictureWidth / SHAPE}
      style={styles.picture}
    />
  );
  if (look === 'over') {
    return (
      <Touch role="link" label={title} onPress={open} style={{ width }}>
        {picture}
        <LinearGradient colors={SHADE} style={styles.shade}>
          <CustomText {...type.section} color={colors.white} numberOfLines={2}>
            {title}
          </CustomText>
        </LinearGradient>
      </Touch>
    );
  }
  return (
    <View style={{ width }}>
      <Touch role="link" label={title} onPress={open} style={isBeside ? styles.row : styles.column}>
        {picture}
        <View style={isBeside ? styles.beside : styles.words}>
          {!!primaryCategory && (
            <CustomText {...type.caption} color={colors.primary} fontFamily={fonts.fontMedium}>
              {capitalizeFirstLetter(primaryCategory.name)}
            </CustomText>
          )}
          <CustomText {...type.value} numberOfLines={isBeside ? 0 : 3}>
            {title}
          </CustomText>
          <CustomText {...type.caption}>
            {localize('common.by')} {author?.displayName || localize('common.theWrenfold')}
          </CustomText>
        </View>
      </Touch>
      {hasBookmark && (
        <View style={styles.bookmark}>
          <BookmarkIcon article={article} isOnPicture />
        </View>
      )}
    </View>
  );
});

const SHADE = [0, 0.1, 0.8].map((opacity) => getColorWithOpacity(colors.jetBlack, opacity)) as [string, string, string];

const styles = StyleSheet.create({
  picture: { borderRadius: RfH(14), backgroundColor: tones.bone },
  column: { gap: RfH(8) },
  words: { gap: 2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(14) },
  beside: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: 2 },
  shade: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: RfW(14),
    borderRadius: RfH(14),
  },
  bookmark: { position: 'absolute', right: 2, top: 2 },
});
