import { useState } from 'react';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { CustomText, type } from '@/components/words/CustomText';
import { isMeant } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { ExampleNote } from './example';
import { MealCard, slotTitle } from './MealCard';
import { MealMenu } from './MealMenu';
import { type MealEntryRecord, mealData } from './sample';

/** Meals that were kept to be planned again. */
export default function SavedMeals() {
  const [text, setText] = useState('');
  const [entry, setEntry] = useState<MealEntryRecord>();
  const found = mealData.filter((meal) =>
    isMeant(text, slotTitle(meal), ...meal.entries.map(({ food }) => localize(food))),
  );
  return (
    <Screen header={<CustomHeader titleText={localize('dietPlan.mealPlans')} />}>
      <ExampleNote />
      <CustomSearch value={text} onChangeText={setText} placeholder={localize('recipes.whatAreYouLookingFor')} />
      {found.map((meal) => (
        <MealCard
          key={meal.slug}
          slot={meal}
          onMenu={setEntry}
          onPress={({ food }) => navigate('Diet_Ingredient_Details', { food })}
        />
      ))}
      {!found.length && <CustomText {...type.quiet}>{localize('common.nothingFound')}</CustomText>}
      <MealMenu entry={entry} onClose={() => setEntry(undefined)} />
    </Screen>
  );
}
