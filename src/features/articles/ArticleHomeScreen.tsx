import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, HALF, RfH, RfW } from '@/foundation/theme';
import ArticleStrip from './ArticleStrip';
import { Favourites } from './Favourites';

const CATEGORIES = [
  {
    name: 'articles.child_development',
    picture: 'childDevelopment',
    slug: 'child-development',
    color: colors.roseRed,
  },
  { name: 'articles.health_nutrition', picture: 'healthNutrition', slug: 'health-nutrition', color: colors.green },
  { name: 'articles.parenting_tips_advice', picture: 'parenting', slug: 'parenting', color: colors.primary },
  { name: 'articles.food_recipes', picture: 'foodRecipes', slug: 'food-recipes', color: colors.orange },
];

/** The way to everything there is to read. */
export default function ArticleHomeScreen() {
  const { categoriesData } = useParams<'ArticleHomeScreen'>();
  return (
    <Screen header={<CustomHeader titleText={localize('more.articles')} />} contentStyle={styles.page}>
      <ArticleStrip
        title={localize('articles.forNow')}
        categories={categoriesData}
        screen="baby-dashboard"
        hideSeeAll
      />
      <View style={styles.part}>
        <CustomText {...type.section} role="heading">
          {localize('articles.topics')}
        </CustomText>
        <View style={styles.tiles}>
          {CATEGORIES.map(({ name, picture, slug, color }) => (
            <Touch
              key={slug}
              role="link"
              onPress={() => navigate('ArticleListScreen', { data: { slug, name: localize(name) } })}
              style={[styles.tile, { backgroundColor: getColorWithOpacity(color, 0.1) }]}
            >
              <CustomImage image={images[picture]} width={RfH(44)} />
              <CustomText {...type.value}>{localize(name)}</CustomText>
            </Touch>
          ))}
        </View>
      </View>
      <Favourites title={localize('articles.bookmarks')} screen="baby-dashboard" saysWhenEmpty />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(26) },
  part: { gap: RfH(12) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(12) },
  tile: {
    ...HALF,
    minHeight: RfH(116),
    justifyContent: 'space-between',
    gap: RfH(10),
    padding: RfW(14),
    borderRadius: RfH(18),
  },
});
