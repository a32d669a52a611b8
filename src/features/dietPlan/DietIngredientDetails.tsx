import { RoundedButton } from '@/components/buttons/RoundedButton';
import { PicturePage } from '@/components/layout/PicturePage';
import { useParams } from '@/components/navigation';
import { localize } from '@/foundation/texts';
import { ExampleCard, ExampleNote, sayExample } from './example';
import { PortionPicker } from './PortionPicker';
import { mealData } from './sample';

const entries = mealData.flatMap((meal) => meal.entries);

/** Something of a saved meal, and how much of it there is to be. */
export default function DietIngredientDetails() {
  const { food } = useParams<'Diet_Ingredient_Details'>();
  const entry = entries.find((one) => one.food === food) ?? entries[0]!;
  return (
    <PicturePage
      title={localize(entry.food)}
      titleIs="below"
      footer={<RoundedButton title={localize('dietPlan.add')} onPress={sayExample} />}
    >
      <ExampleNote />
      <ExampleCard title={localize('dietPlan.kcal', { calories: entry.calories })} text={localize(entry.quantity)} />
      <PortionPicker step={0.5} />
    </PicturePage>
  );
}
