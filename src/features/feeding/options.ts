import type { Bottle } from '@contract/activities';
import { BOTTLE_CONTENT, FEED_TYPE, STASH, VOLUME_UNIT, type VolumeUnit } from '@contract/codes';
import { chosen, type Piece } from '@/features/activities/words';
import { localize } from '@/foundation/texts';
import type { Amount } from '@/foundation/units';

/** The tabs of form and review. */
export const feedingOptionList = Object.values(FEED_TYPE).map((id) => ({ id, title: `enum.feedingOptionList.${id}` }));

/** Nothing for what is no kind of feed: messages may ask for anything. */
export const feedTypeOf = (asked?: string) => feedingOptionList.find(({ id }) => id === asked)?.id;

export const bottleTypes = [
  { title: 'Breast Milk', translationKey: 'enum.bottleTypes.breastMilk', value: BOTTLE_CONTENT.BREAST_MILK },
  { title: 'Formula', translationKey: 'enum.bottleTypes.formula', value: BOTTLE_CONTENT.FORMULA },
  { title: 'Cow Milk', translationKey: 'enum.bottleTypes.cowMilk', value: BOTTLE_CONTENT.COW_MILK },
  { title: 'Goat Milk', translationKey: 'enum.bottleTypes.goatMilk', value: BOTTLE_CONTENT.GOAT_MILK },
  { title: 'Soy Milk', translationKey: 'enum.bottleTypes.soyMilk', value: BOTTLE_CONTENT.SOY_MILK },
  { title: 'Other', translationKey: 'enum.bottleTypes.other', value: BOTTLE_CONTENT.OTHER },
];

export const bottleStashList = [
  { title: 'Deep Freezer', translationKey: 'enum.bottleStashList.deepFreezer', value: STASH.DEEP_FREEZER },
  { title: 'Freezer', translationKey: 'enum.bottleStashList.freezer', value: STASH.FREEZER },
  { title: 'Fridge', translationKey: 'enum.bottleStashList.fridge', value: STASH.FRIDGE },
];

const MOST: Record<VolumeUnit, [amount: number, refusal: string]> = {
  [VOLUME_UNIT.ML]: [975.9, 'validation.amountShould975Less'],
  [VOLUME_UNIT.OZ]: [33, 'validation.amountShould33Less'],
};

/** No baby drinks more at once, and nobody pumps more. */
export function refuseMilk({ value, unit }: Amount) {
  const [most, refusal] = MOST[unit as VolumeUnit];
  return value > most && localize(refusal);
}

/** Which bottle the milk is in, and where it is kept. */
export const milkKept = ({ bottleLabel, stash }: Pick<Bottle, 'bottleLabel' | 'stash'>): Piece[] => [
  bottleLabel ? `${localize('label.label')} ${bottleLabel}` : '',
  stash ? { chip: chosen(bottleStashList, stash) } : '',
];
