import { ARTICLE_CATEGORY } from '@contract/codes';
import { ArticleCard } from '@/features/articles/ArticleCard';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';

const slug = ARTICLE_CATEGORY.FOOD_RECIPES;

/** What there is to read about food. */
export const FoodArticles = () => (
  <ArticleCard
    title={localize('more.guides')}
    screen="Article-List"
    categories={[slug]}
    onSeeAll={() => navigate('ArticleListScreen', { data: { slug, name: localize('articles.food_recipes') } })}
  />
);
