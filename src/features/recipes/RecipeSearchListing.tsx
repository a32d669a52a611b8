import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useChosen, useParams } from '@/components/navigation';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { Together } from '@/components/waiting/Together';
import { CustomText, type } from '@/components/words/CustomText';
import { openAssistant } from '@/features/assistant/open';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW } from '@/foundation/theme';
import { FiltersSheet } from './FiltersSheet';
import { countOf, matching, NO_FILTERS, toggled } from './filters';
import { NewestRecipes } from './NewestRecipes';
import { RecipeList } from './RecipeList';
import { useCategories } from './useRecipe';
import { useAllRecipes, useRecipes } from './useRecipes';
import { useViewedRecipes } from './useViewedRecipes';

/** Finds recipes by name and by kind, among all or among those of one category. */
export default function RecipeSearchListing() {
  const { data, slug } = useParams<'RecipeSearchListing'>();
  const [typed, setTyped] = useState('');
  const [filters, setFilters] = useChosen('filters', NO_FILTERS);
  const [isFiltering, setFiltering] = useState(false);
  const { categories = [] } = useCategories();
  const category = data ?? categories.find((one) => one.slug === slug);

  const text = useDeferredValue(typed.trim());
  const count = countOf(filters);
  const isSearching = !!text || count > 0;
  const { recipes, isLoading, hasFailed, reload } = useAllRecipes(!isSearching);
  const found = recipes && matching(recipes, text, category ? toggled(filters, category.type, category.uid) : filters);

  const clearFilters = () => setFilters(NO_FILTERS);
  const results = () => {
    if (!found && hasFailed && !isLoading) return <LoadFailed onRetry={reload} />;
    if (found && !found.length) {
      return (
        <View>
          <ActivityPlaceholder
            titleText={localize('recipes.uhOh')}
            subTitleText={text ? localize('error.sorryNoMatchFound') : undefined}
          />
          {count > 0 && (
            <RoundedButton look="outline" title={localize('recipes.clearFilters')} onPress={clearFilters} />
          )}
        </View>
      );
    }
    return (
      <View style={styles.part}>
        {found && (
          <SectionHeading
            title={localize('recipes.found', { count: found.length })}
            action={count > 0 ? localize('recipes.clearAllFilters') : undefined}
            onPress={clearFilters}
          />
        )}
        <RecipeList recipes={found} isLoading={isLoading} />
      </View>
    );
  };
  return (
    <Screen
      header={
        <CustomHeader
          titleText={category ? capitalizeFirstLetter(category.name) : localize('common.search')}
          rightIcon="sparkles"
          rightLabel={localize('askKivo.askKivo')}
          onPressRight={openAssistant}
        />
      }
      contentStyle={styles.page}
    >
      <View style={styles.search}>
        <CustomSearch
          value={typed}
          onChangeText={setTyped}
          placeholder={localize('recipes.searchForRecipes')}
          autoFocus={!data && !slug}
          style={styles.grows}
        />
        <IconButton
          icon="sliders"
          label={count > 0 ? localize('recipes.filtersSet', { count }) : localize('recipes.filters')}
          color={count > 0 ? colors.white : colors.primary}
          backgroundColor={count > 0 ? colors.primary : colors.primaryBackground}
          circle={44}
          onPress={() => setFiltering(true)}
        >
          {count > 0 && (
            <View style={styles.count}>
              <CustomText
                {...type.caption}
                color={colors.white}
                fontFamily={fonts.fontMedium}
                maxFontSizeMultiplier={1.2}
              >
                {count}
              </CustomText>
            </View>
          )}
        </IconButton>
      </View>
      {isSearching ? results() : <Browse category={category} />}
      <FiltersSheet
        visible={isFiltering}
        categories={categories}
        without={category?.type}
        filters={filters}
        onChange={setFilters}
        found={isSearching ? found?.length : undefined}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

/** As long as nobody has said what to look for. */
function Browse({ category }: { category?: { uid: number; name: string } }) {
  const categoryUIds = category && [String(category.uid)];
  const popular = useRecipes({ sortBy: 'viewCount', categoryUIds });
  const viewed = useViewedRecipes();
  // Of a category that fits on one page everything is in sight already.
  const hasPopular = !category || popular.hasMore;
  return (
    <Together
      answers={[{ data: popular.recipes, hasFailed: popular.hasFailed }]}
      skeleton={<ListViewSkeleton lines={4} height={RfH(150)} />}
    >
      {hasPopular && <RecipeList title={localize('recipes.popularRecipes')} isStrip {...popular} />}
      {!category && <RecipeList title={localize('recipes.recipesYouViewed')} isStrip {...viewed} />}
      <NewestRecipes
        title={
          category ? localize('recipes.ofCategory', { category: category.name }) : localize('recipes.recentRecipes')
        }
        categoryUIds={categoryUIds}
      />
    </Together>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(22) },
  part: { gap: RfH(12) },
  search: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  grows: { flex: 1 },
  count: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
  },
});
