import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { CONFIG } from '@/foundation/config';
import { formatDate } from '@/foundation/dates';
import { pictureUrl } from '@/foundation/files';
import { capitalizeFirstLetter, decodeHtmlEntities, getEstimateHTMLReadTime } from '@/foundation/helpers';
import { shareMessage } from '@/foundation/share';
import { useAsked, WRITTEN_BY_EDITORS } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { FULL_WIDTH } from './ArticleTile';
import { BookmarkIcon } from './BookmarkIcon';
import { ARTICLE_DETAILS_BY_SLUG, type ArticleDetails, type Person } from './documents';

/** One article, to be read whole. */
export default function ArticleDetailScreen() {
  const { slug = '' } = useParams<'ArticleDetail'>();
  const { data, isLoading, reload } = useAsked(
    ARTICLE_DETAILS_BY_SLUG,
    slug ? { slug } : undefined,
    WRITTEN_BY_EDITORS,
  );
  const article = data?.cms_article_getBySlug;
  useEffect(() => {
    if (article) trackEvent(AnalyticsEvents.common.article_details_screen, { articleDetail: article });
  }, [article]);

  const body = () => {
    if (article) return <Text article={article} />;
    if (isLoading) return <Waiting />;
    return <LoadFailed isGone={!!data || !slug} onRetry={reload} />;
  };
  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize('articles.article')}
          besideRight={article && <BookmarkIcon article={article} />}
          rightIcon="share"
          rightLabel={localize('common.share')}
          onPressRight={article ? () => shareArticle(article) : undefined}
        />
      }
    >
      {body()}
    </Screen>
  );
}

function shareArticle({ title, slug, primaryCategory }: ArticleDetails) {
  const address = [CONFIG.BASE_WEB_URL, primaryCategory?.slug, slug].join('/');
  shareMessage({ title: localize('article_recommendation'), message: `${decodeHtmlEntities(title)}\n${address}` });
}

const nameOf = (person: Person) => person.displayName || localize('common.theWrenfold');

function Text({ article }: { article: ArticleDetails }) {
  const { image, content, primaryCategory, categories = [], author, createdDate, updatedDate } = article;
  const { isMedicallyReviewed, medicalReviewer, isExpertInvolved, expertInvolved } = article;
  const minutes = getEstimateHTMLReadTime(content);
  return (
    <>
      <CustomText {...type.page} role="heading" aria-level={1}>
        {decodeHtmlEntities(article.title)}
      </CustomText>
      <View style={styles.line}>
        {!!primaryCategory && <Label text={primaryCategory.name} />}
        {minutes > 0 && <CustomText {...type.quiet}>{localize('articles.minutes', { count: minutes })}</CustomText>}
      </View>
      <CustomImage
        image={pictureUrl(image, FULL_WIDTH)}
        alt={image?.name}
        fallback={null}
        fit="cover"
        width="100%"
        height={(FULL_WIDTH / 300) * 157}
        style={styles.picture}
      />
      {author && <Credit text="articles.Writtenby" person={author} after={formatDate(createdDate)} />}
      {isMedicallyReviewed && medicalReviewer && (
        <Credit text="articles.medicallyReviewedby" person={medicalReviewer} isChecked />
      )}
      {isExpertInvolved && expertInvolved && <Credit text="articles.fact_checkedby" person={expertInvolved} />}
      {!!content && <CustomRenderHtml source={content.replaceAll('href="#', '')} tagsStyles={TAGS} />}
      <View style={styles.end}>
        <CustomText {...type.quiet}>{localize('articles.lastUpdated', { date: formatDate(updatedDate) })}</CustomText>
        <View style={styles.labels}>
          {categories.map(({ slug, name }) => (
            <Label key={slug} text={decodeHtmlEntities(name)} />
          ))}
        </View>
      </View>
      {author && <About heading="articles.author" person={author} />}
      {medicalReviewer && <About heading="articles.medicalReviewer" person={medicalReviewer} />}
      {expertInvolved && <About heading="articles.expertInvolved" person={expertInvolved} />}
      <CustomText {...type.quiet}>
        {localize('articles.TheWrenfoldprovides')} {localize('articles.parentingTipsAdvice')}
      </CustomText>
      <View style={styles.note}>
        <CustomText {...type.value} role="heading">
          {localize('articles.Disclaimer')}
        </CustomText>
        <CustomText {...type.quiet}>{localize('articles.disclaimer_text')}</CustomText>
      </View>
    </>
  );
}

const Label = ({ text }: { text: string }) => (
  <View style={styles.label}>
    <CustomText {...type.quiet} color={colors.primary} fontFamily={fonts.fontMedium}>
      {capitalizeFirstLetter(text)}
    </CustomText>
  </View>
);

interface CreditProps {
  text: string;
  person: Person;
  after?: string;
  isChecked?: boolean;
}
const Credit = ({ text, person, after, isChecked = false }: CreditProps) => (
  <View style={styles.credit}>
    {isChecked && <Icon name="circle-check" size={18} color={tones.good} />}
    <CustomText {...type.quiet} style={styles.words}>
      {localize(text)}{' '}
      <CustomText {...type.quiet} fontFamily={fonts.fontMedium} color={colors.secondary}>
        {nameOf(person)}
      </CustomText>
      {after && `, ${after}`}
    </CustomText>
  </View>
);

const About = ({ heading, person }: { heading: string; person: Person }) => (
  <View style={styles.about}>
    <CustomText {...type.section} role="heading">
      {localize(heading)}
    </CustomText>
    <View style={styles.credit}>
      <CustomImage image={undefined} name={nameOf(person)} width={50} style={styles.face} />
      <CustomText {...type.value} style={styles.words}>
        {nameOf(person)}
      </CustomText>
    </View>
    {!!person.bio && <CustomText {...type.body}>{person.bio}</CustomText>}
  </View>
);

const Waiting = () => (
  <Skeleton
    style={{ gap: RfH(14) }}
    bones={[
      { width: '90%', height: 30 },
      { width: '60%', height: 30 },
      { width: 100, height: 28, borderRadius: 14 },
      { width: '100%', height: (FULL_WIDTH / 300) * 157, borderRadius: RfH(14) },
      ...(['100%', '94%', '98%', '60%'] as const).map((width) => ({ width, height: 18 })),
    ]}
  />
);

const letters = (size: number) => ({ fontSize: responsiveFontSize(size) });
const TAGS = {
  h2: { ...letters(20), marginTop: RfH(12) },
  h3: { ...letters(18), marginTop: RfH(8) },
  p: letters(17),
  li: letters(17),
  small: { ...letters(14), color: tones.quiet },
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: RfW(8) },
  label: { paddingHorizontal: RfW(12), paddingVertical: RfH(5), borderRadius: 16, backgroundColor: tones.tint },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  picture: { borderRadius: RfH(16), backgroundColor: tones.bone },
  credit: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  words: { flex: 1 },
  end: { gap: RfH(12), paddingTop: RfH(14), borderTopWidth: 1, borderTopColor: tones.edge },
  about: { gap: RfH(8), paddingBottom: RfH(14), borderBottomWidth: 1, borderBottomColor: tones.separator },
  face: { borderRadius: 25 },
  note: { gap: RfH(4), padding: RfW(14), borderRadius: RfH(14), backgroundColor: tones.trough },
});
