import type { Recipe } from '@contract/recipes';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { PicturePage } from '@/components/layout/PicturePage';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { TabBar } from '@/components/layout/TabBar';
import { useParams, useStack } from '@/components/navigation';
import { Icon } from '@/components/pictures/Icon';
import { useRefresh } from '@/components/useRefresh';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { addToLocalStorage } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, SCREEN_WIDTH } from '@/foundation/theme';
import type { RecipeSummary } from './documents';
import { IngredientSection, type Servings } from './IngredientSection';
import { InstructionSection } from './InstructionSection';
import { NutritionSection } from './NutritionSection';
import { RecipeHeart } from './RecipeHeart';
import { RecipeIntro } from './RecipeIntro';
import { RecipeList } from './RecipeList';
import { alike, shareRecipe } from './recipes';
import { useRecipe } from './useRecipe';
import { useAllRecipes } from './useRecipes';

const TABS = [
  { id: 'ingredients', title: 'recipes.ingredients' },
  { id: 'instructions', title: 'recipes.instructions' },
  { id: 'nutrition', title: 'recipes.nutritionFacts' },
] as const;

/** One recipe: what it needs, how it is made, and what is in it. */
export default function RecipeDetailsScreen() {
  const { uid, data: opened } = useParams<'RecipeDetails'>();
  const { recipe, isLoading, reload } = useRecipe(Number(uid) || 0);
  const refresh = useRefresh(reload);
  const { navigate } = useStack();
  const known: RecipeSummary | undefined = recipe ?? opened;
  useEffect(() => {
    if (recipe) addToLocalStorage({ id: recipe.id });
  }, [recipe]);
  const [chosen, choose] = useState<number>();
  const servings = chosen ?? recipe?.servesCount ?? 1;
  const hasSteps = !!recipe?.instructions?.directions.length;

  const body = () => {
    if (recipe) return <Parts recipe={recipe} servings={servings} chosen={chosen} onServings={choose} />;
    if (isLoading) return <Waiting />;
    return <LoadFailed isGone={recipe === null} onRetry={reload} />;
  };
  return (
    <PicturePage
      title={known?.name ?? ''}
      titleIs="below"
      picture={pictureUrl(known?.image, SCREEN_WIDTH)}
      alt={known?.image?.name}
      besideRight={known && <RecipeHeart recipe={known} isOnPicture />}
      rightIcon="share"
      rightLabel={localize('common.share')}
      onPressRight={known && (() => shareRecipe(known))}
      {...refresh}
      footer={
        hasSteps && (
          <RoundedButton
            title={localize('recipes.startCooking')}
            left={<Icon name="chef-hat" size={22} color={colors.white} />}
            onPress={() => navigate('RecipeSteps', { uid: String(uid), servings: String(servings) })}
          />
        )
      }
    >
      {body()}
    </PicturePage>
  );
}

interface PartsProps extends Servings {
  recipe: Recipe;
  /** The servings, once somebody has said how many. */
  chosen?: number;
}

function Parts({ recipe, servings, chosen, onServings }: PartsProps) {
  const { ingredients, nutrition, categories } = recipe;
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('ingredients');
  return (
    <>
      <RecipeIntro recipe={recipe} />
      <TabBar tabList={TABS} selectedTab={tab} onPress={setTab} />
      {tab === 'ingredients' && (
        <IngredientSection ingredients={ingredients} servings={servings} onServings={onServings} />
      )}
      {tab === 'instructions' && <InstructionSection recipe={recipe} />}
      {tab === 'nutrition' && !!nutrition && <NutritionSection nutrition={nutrition} chosen={chosen} />}
      <MoreRecipes recipe={recipe} />
      {categories.length > 0 && <Tags recipe={recipe} />}
    </>
  );
}

function MoreRecipes({ recipe }: { recipe: Recipe }) {
  const { recipes, isLoading } = useAllRecipes();
  return (
    <RecipeList
      title={localize('recipes.moreDeliciousRecipes')}
      recipes={recipes && alike(recipe, recipes)}
      isStrip
      isLoading={isLoading}
    />
  );
}

function Tags({ recipe: { categories } }: { recipe: Recipe }) {
  const { push } = useStack();
  return (
    <View style={styles.part}>
      <SectionHeading title={localize('recipes.tags')} />
      <View style={styles.tags}>
        {categories.map(({ id, uid, name, slug, type: kind }) => (
          <Touch
            key={uid}
            role="link"
            label={name}
            onPress={() => push('RecipeSearchListing', { data: { id, uid, name, slug, type: kind } })}
            style={styles.tag}
          >
            <CustomText {...type.link}>#{name}</CustomText>
          </Touch>
        ))}
      </View>
    </View>
  );
}

const Waiting = () => (
  <Skeleton
    style={{ gap: RfH(16) }}
    bones={[
      { width: '50%', height: 28, borderRadius: 14 },
      { width: '100%', height: 44 },
      {
        flexDirection: 'row',
        gap: RfW(8),
        children: [0, 1, 2, 3].map(() => ({ flex: 1, height: RfH(70), borderRadius: RfH(14) })),
      },
      { width: '100%', height: 48, borderRadius: RfH(12) },
      { width: '100%', height: RfH(260), borderRadius: RfH(16) },
    ]}
  />
);

const styles = StyleSheet.create({
  part: { gap: RfH(4) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(16) },
  tag: { minWidth: 44, maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
});
