import { StyleSheet, View } from 'react-native';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { Strip } from '@/components/layout/Strip';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { ArticleCardSkeleton } from './ArticleCardSkeleton';
import { ArticleTile, FULL_WIDTH } from './ArticleTile';
import { useAge, useArticles } from './useArticles';

export interface ArticleStripProps {
  title: string;
  /** What the usage report calls the screen. */
  screen: string;
  categories?: string[];
  articleIds?: string[];
  tags?: string[];
  /** In place of the home of all articles. */
  onSeeAll?: () => void;
  hideSeeAll?: boolean;
  /** Before an article opens, for a sheet that has to close. */
  onOpen?: () => void;
}

const WIDTH = RfW(240);

export default function ArticleStrip({
  title,
  screen,
  categories = [],
  articleIds = [],
  tags = [],
  onSeeAll,
  hideSeeAll = false,
  onOpen,
}: ArticleStripProps) {
  const { articles, isLoading } = useArticles({ categories, ids: articleIds, tags, month: useAge() });
  if (!articles) return isLoading && <ArticleCardSkeleton />;
  if (!articles.length) return null;
  const seeAll = () => (onSeeAll ? onSeeAll() : navigate('ArticleHomeScreen', { categoriesData: categories }));
  return (
    <View style={styles.part}>
      <SectionHeading
        title={title}
        action={hideSeeAll ? undefined : localize('common.seeAll')}
        actionLabel={`${localize('common.seeAll')}: ${title}`}
        onPress={seeAll}
      />
      <Strip>
        {articles.map((article) => (
          <ArticleTile
            key={article.id}
            article={article}
            width={articles.length > 1 ? WIDTH : FULL_WIDTH}
            screen={screen}
            onOpen={onOpen}
          />
        ))}
      </Strip>
    </View>
  );
}

const styles = StyleSheet.create({ part: { gap: RfH(12) } });
