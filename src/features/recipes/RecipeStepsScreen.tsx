import type { Direction, Recipe } from '@contract/recipes';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { useParams, useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Loading } from '@/components/waiting/Loading';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfW } from '@/foundation/theme';
import { AllergicChildren } from './AllergicChildren';
import { CookingStep } from './CookingStep';
import { RecipeHeart } from './RecipeHeart';
import { inOrder, shareRecipe } from './recipes';
import { StepStrip } from './StepStrip';
import { useRecipe } from './useRecipe';

/** Cooks a recipe step by step, legible from across the kitchen. */
export default function RecipeStepsScreen() {
  const insets = useSafeAreaInsets();
  const { uid } = useParams<'RecipeSteps'>();
  const { recipe, isLoading, reload } = useRecipe(Number(uid) || 0);
  const steps = inOrder(recipe?.instructions?.directions);
  const body = () => {
    if (recipe && steps.length) return <Cooking recipe={recipe} steps={steps} />;
    if (isLoading) return <Loading />;
    return <LoadFailed isGone={recipe === null} onRetry={reload} />;
  };
  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <CustomHeader
        titleText={recipe?.name ?? ''}
        besideRight={recipe && <RecipeHeart recipe={recipe} />}
        rightIcon="share"
        rightLabel={localize('common.share')}
        onPressRight={recipe ? () => shareRecipe(recipe) : undefined}
      />
      {body()}
    </View>
  );
}

/** The step stands in the address: a page that was reloaded while something boiled opens where it was. */
function Cooking({ recipe, steps }: { recipe: Recipe; steps: Direction[] }) {
  const { servings, step } = useParams<'RecipeSteps'>();
  const { setParams } = useStack();
  const asked = Number.parseInt(servings ?? '', 10);
  const last = steps.length - 1;
  const at = Math.min(last, Math.max(0, (Number(step) || 1) - 1));
  const show = (next: number) => setParams({ step: String(next + 1) });
  return (
    <>
      <View style={styles.warnings}>
        <AllergicChildren holds={recipe.holds} suggests={recipe.suggests} />
      </View>
      <CookingStep
        key={at}
        direction={steps[at]!}
        count={steps.length}
        ingredients={recipe.ingredients}
        servings={asked > 0 ? asked : recipe.servesCount}
        onBack={at > 0 ? () => show(at - 1) : undefined}
        onNext={at < last ? () => show(at + 1) : undefined}
      />
      <StepStrip count={steps.length} at={at} onPress={show} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: getColorWithOpacity(colors.orange, 0.05) },
  warnings: { paddingHorizontal: RfW(16) },
});
