import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { useSearchText } from '@/components/entries/useSearchText';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { MenuCard } from '@/components/layout/MenuCard';
import { Screen } from '@/components/layout/Screen';
import { TabBar } from '@/components/layout/TabBar';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { CustomText, type } from '@/components/words/CustomText';
import { matching } from '@/features/recipes/filters';
import { RecipeList } from '@/features/recipes/RecipeList';
import { useAllRecipes } from '@/features/recipes/useRecipes';
import { isMeant } from '@/foundation/helpers';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, remember } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { AddExample, ExampleCard, ExampleNote } from './example';
import { FoodRow } from './FoodRow';
import { foodItemSearchData } from './sample';

const { DIET_RECENT_DATA } = LOCAL_STORAGE_DATA_KEY;
const TABS = [
  { id: 'foods', title: 'label.foodItems' },
  { id: 'recipes', title: 'recipes.recipes' },
] as const;
type Tab = (typeof TABS)[number]['id'];

const recentSearches = () => (getFromStorage(DIET_RECENT_DATA) ?? []).toReversed();

/** Only the last of "a", "ap", "apple" is worth keeping. */
const keep = (text: string, tab: Tab) =>
  remember(DIET_RECENT_DATA, { slug: text, tab }, ({ slug }) => text.startsWith(slug), 10);

/** Something to eat, by its name: foods of the example, and real recipes. */
export default function SearchFoodItem() {
  const [tab, setTab] = useState<Tab>('foods');
  const [text, setText] = useState('');
  const wanted = (useSearchText(text, 1) ?? '').toLowerCase();
  const [recent] = useState(recentSearches);
  const foods = foodItemSearchData.filter(({ title }) => isMeant(wanted, localize(title)));
  const { recipes, isLoading, hasFailed, reload } = useAllRecipes();
  const found = recipes && matching(recipes, wanted);
  const count = (tab === 'foods' ? foods : found)?.length;
  useEffect(() => {
    if (wanted && count) keep(wanted, tab);
  }, [wanted, count, tab]);

  function repeat({ slug, tab = 'foods' }: (typeof recent)[number]) {
    setTab(tab);
    setText(slug);
  }
  const isEmpty = count === 0;
  return (
    <Screen header={<CustomHeader titleText={localize('common.searchCaps')} />}>
      <CustomSearch
        value={text}
        onChangeText={setText}
        placeholder={localize('recipes.whatAreYouLookingFor')}
        autoFocus
      />
      {!text && recent.length > 0 && (
        <MenuCard
          title={localize('common.recentSearches')}
          items={recent.map((search) => ({
            title: search.slug,
            isHideRightIcon: true,
            onPress: () => repeat(search),
          }))}
        />
      )}
      <TabBar tabList={TABS} selectedTab={tab} onPress={setTab} />
      {tab === 'foods' && !isEmpty && (
        <>
          <ExampleNote />
          <ExampleCard title={localize('dietPlan.results', { count })}>
            <View>
              {foods.map(({ title, quantity, calories }) => (
                <FoodRow
                  key={title}
                  title={localize(title)}
                  text={localize(quantity)}
                  calories={calories}
                  action={<AddExample title={localize(title)} />}
                />
              ))}
            </View>
          </ExampleCard>
        </>
      )}
      {tab === 'recipes' && <RecipeList recipes={found} isLoading={isLoading} texts="over" />}
      {tab === 'recipes' && !recipes && hasFailed && !isLoading && <LoadFailed onRetry={reload} />}
      {isEmpty && (
        <CustomText {...type.quiet} role="status">
          {localize('common.nothingFound')}
        </CustomText>
      )}
    </Screen>
  );
}
