import { PicturePage } from '@/components/layout/PicturePage';
import { useParams } from '@/components/navigation';
import { useRefresh } from '@/components/useRefresh';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { useAsked, WRITTEN_BY_EDITORS } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { SCREEN_WIDTH } from '@/foundation/theme';
import { Arranged } from './Arranged';
import { ArticleCardSkeleton } from './ArticleCardSkeleton';
import { PAGE_GET_BY_SLUG } from './documents';
import { PAYLOAD_SLUG, partsOf } from './guides';

const SCREEN = 'parenting-guide-details';

/** One guide: articles in the order in which a parent needs them. */
export default function GuideScreen() {
  const { data: guide } = useParams<'Parenting_Guides_Detail'>();
  const { data, isLoading, reload } = useAsked(
    PAGE_GET_BY_SLUG,
    guide && { slug: `${PAYLOAD_SLUG}/${guide.slug}` },
    WRITTEN_BY_EDITORS,
  );
  const refresh = useRefresh(reload);
  const page = data?.cms_page_getBySlug;
  const body = () => {
    if (!page) {
      if (isLoading) return <ArticleCardSkeleton />;
      return <LoadFailed isGone={!!data || !guide} onRetry={reload} />;
    }
    const { intro, featured, own } = partsOf(page);
    return (
      <>
        {!!intro && <CustomText {...type.body}>{intro}</CustomText>}
        {featured && (
          <Arranged
            title={featured.section.title}
            text={featured.section.text}
            template="popular"
            articles={featured.articles}
            screen={SCREEN}
          />
        )}
        {own.map(({ section, articles }) => (
          <Arranged
            key={section.slug}
            title={section.title}
            text={section.text}
            template={section.metadata?.appViewTemplate}
            articles={articles}
            screen={SCREEN}
          />
        ))}
      </>
    );
  };
  return (
    <PicturePage
      title={guide?.name ?? localize('more.parentingGuides')}
      picture={pictureUrl(page?.image, SCREEN_WIDTH)}
      {...refresh}
    >
      {body()}
    </PicturePage>
  );
}
