import type { ViewStyle } from 'react-native';
import { PicturePage } from '@/components/layout/PicturePage';
import { useParams } from '@/components/navigation';
import { useRefresh } from '@/components/useRefresh';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { useAsked, WRITTEN_BY_EDITORS } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { RfH, SCREEN_WIDTH } from '@/foundation/theme';
import { AllergicChildren } from './AllergicChildren';
import { FOOD_ITEMS_GET_BY_ID } from './documents';
import { NutritionLabel } from './NutritionLabel';
import { withUnit } from './nutrition';

/** One food: what is good to know before a child eats it, and what is in it. */
export default function IngredientDetailsScreen() {
  const { id = '' } = useParams<'IngredientDetails'>();
  const { data, isLoading, reload } = useAsked(FOOD_ITEMS_GET_BY_ID, id ? { id } : undefined, WRITTEN_BY_EDITORS);
  const refresh = useRefresh(reload);
  const food = data?.admin_nutrition_foodItem_getById;
  const body = () => {
    if (food) {
      const { description, nutrition } = food;
      return (
        <>
          <AllergicChildren holds={[food.name]} />
          {!!description && <CustomText {...type.body}>{description}</CustomText>}
          <NutritionLabel
            nutrition={nutrition}
            title={localize('recipes.amountIn', { amount: withUnit(nutrition.servingWeight) })}
          />
        </>
      );
    }
    if (isLoading) return <Skeleton style={{ gap: RfH(14) }} bones={BONES} />;
    return <LoadFailed isGone={!!data || !id} onRetry={reload} />;
  };
  return (
    <PicturePage title={food?.name ?? ''} titleIs="below" picture={pictureUrl(food?.image, SCREEN_WIDTH)} {...refresh}>
      {body()}
    </PicturePage>
  );
}

const BONES: ViewStyle[] = [
  { width: '45%', height: 30 },
  { width: '100%', height: 60 },
  { width: '100%', height: RfH(360), borderRadius: RfH(16) },
];
