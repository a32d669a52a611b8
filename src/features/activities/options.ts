import { DIAPER_CONSISTENCY, DIAPER_TEXTURE, SKIN_RASH, SLEEP_PLACE } from '@contract/codes';
import type { DoseTime } from '@contract/types';
import {
  BTActivityStatusEnum,
  DiaperChangeTypeEnum,
  MedicineTimeOfDayEnum as Dose,
  FeedBottleStashEnum,
  FeedBottleTypeEnum,
  FeedingAmountUnitEnum,
  FeedingReactionEnum,
  FeedTypeEnum,
  LengthUnitEnum,
  MedicineFrequencyEnum,
  MilestoneStatusEnum,
  WeightUnitEnum,
} from '@/foundation/enums';
import { localize } from '@/foundation/texts';

// What the forms of activities offer. A record holds the `value` of a row, or its title where there is none. The order
// is that of the screens; ids don't always follow it. Titles and keys are translated where they are shown.

/** The text of a stored value, as its row words it. */
export function optionText(options: { title?: string; value?: unknown; translationKey?: string }[], value?: string) {
  const option = options.find((row) => (row.value ?? row.title) === value);
  return option && localize(option.translationKey ?? option.title ?? '');
}

// Feeding and pumping

export const feedingOptionList = [
  { id: 1, title: FeedTypeEnum.NURSING, translationKey: 'enum.feedingOptionList.nursing' },
  { id: 2, title: FeedTypeEnum.BOTTLE, translationKey: 'enum.feedingOptionList.bottle' },
  { id: 3, title: FeedTypeEnum.SOLIDS, translationKey: 'enum.feedingOptionList.solids' },
];
export const feedingDetailOptionList = feedingOptionList;

export const bottleTypes = [
  {
    id: 1,
    title: 'Breast Milk',
    translationKey: 'enum.bottleTypes.breastMilk',
    value: FeedBottleTypeEnum.BREAST_MILK,
  },
  { id: 2, title: 'Formula', translationKey: 'enum.bottleTypes.formula', value: FeedBottleTypeEnum.FORMULA },
  { id: 3, title: 'Cow Milk', translationKey: 'enum.bottleTypes.cowMilk', value: FeedBottleTypeEnum.COW_MILK },
  { id: 4, title: 'Goat Milk', translationKey: 'enum.bottleTypes.goatMilk', value: FeedBottleTypeEnum.GOAT_MILK },
  { id: 5, title: 'Soy Milk', translationKey: 'enum.bottleTypes.soyMilk', value: FeedBottleTypeEnum.SOY_MILK },
  { id: 6, title: 'Other', translationKey: 'enum.bottleTypes.other', value: FeedBottleTypeEnum.OTHER },
];

export const bottleStashList = [
  {
    id: 1,
    title: 'Deep Freezer',
    translationKey: 'enum.bottleStashList.deepFreezer',
    value: FeedBottleStashEnum.DEEP_FREEZER,
  },
  { id: 2, title: 'Freezer', translationKey: 'enum.bottleStashList.freezer', value: FeedBottleStashEnum.FREEZER },
  { id: 3, title: 'Fridge', translationKey: 'enum.bottleStashList.fridge', value: FeedBottleStashEnum.FRIDGE },
];

export const modalSelectList = [
  { id: 1, title: 'ml', value: 'ml' },
  { id: 2, title: 'oz', value: 'oz' },
];

export const feedingSolidsSelectList = [
  { id: 1, title: FeedingAmountUnitEnum.OZ },
  { id: 2, title: FeedingAmountUnitEnum.ML },
  { id: 3, title: FeedingAmountUnitEnum.CUP },
  { id: 4, title: FeedingAmountUnitEnum.G },
  { id: 5, title: FeedingAmountUnitEnum.SERVING },
];

const REACTIONS: string[] = Object.values(FeedingReactionEnum);

/** The reaction of that slug, letter for letter; "" for any other text. */
export const getReactionEnum = (slug = '') => (REACTIONS.includes(slug) ? slug : '');

// Diaper

export const titleList = [
  { id: 1, title: 'Wet', translationKey: 'enum.diaperTitleList.wet', value: DiaperChangeTypeEnum.WET },
  { id: 2, title: 'Dirty', translationKey: 'enum.diaperTitleList.dirty', value: DiaperChangeTypeEnum.DIRTY },
  { id: 3, title: 'Mixed', translationKey: 'enum.diaperTitleList.mixed', value: DiaperChangeTypeEnum.MIXED },
  { id: 4, title: 'Dry', translationKey: 'enum.diaperTitleList.dry', value: DiaperChangeTypeEnum.DRY },
];

/** Rows whose stored value is their title. */
const titled = (list: string, titles: Record<string, string>) =>
  Object.values(titles).map((title, at) => ({
    id: at + 1,
    title,
    value: title,
    translationKey: `enum.${list}.${title.toLowerCase()}`,
  }));

export const consistencyList = titled('consistencyList', DIAPER_CONSISTENCY);
export const textureList = titled('textureList', DIAPER_TEXTURE);
export const rashList = titled('rashList', SKIN_RASH);

// Sleep

export const fallASleepType = [
  { id: 1, title: SLEEP_PLACE.OWN_BED, translationKey: 'enum.fallASleepType.on_own_bed', isSelected: false },
  { id: 2, title: SLEEP_PLACE.IN_ARMS, translationKey: 'enum.fallASleepType.in_arms', isSelected: false },
  { id: 3, title: SLEEP_PLACE.NURSING, translationKey: 'enum.fallASleepType.nursing', isSelected: false },
  { id: 4, title: SLEEP_PLACE.NEXT_TO_CARER, translationKey: 'enum.fallASleepType.next_to_carer', isSelected: false },
];

// Growth

export const heightSelectList = [
  { id: 1, title: LengthUnitEnum.CM },
  { id: 2, title: LengthUnitEnum.INCH },
];
export const weightSelectList = [
  { id: 2, title: WeightUnitEnum.KG },
  { id: 1, title: WeightUnitEnum.LBS },
];
/** The id names the view. */
export const growthOptionList = [
  { id: 2, title: 'Weight' },
  { id: 1, title: 'Height' },
  { id: 3, title: 'Head' },
  { id: 4, title: 'Summary' },
];

// Temperature

export const modeListData = [
  { id: 1, title: 'Oral', value: 'oral', translationKey: 'enum.modeListData.oral' },
  { id: 2, title: 'Underarm', value: 'underarm', translationKey: 'enum.modeListData.underarm' },
  { id: 3, title: 'Ear', value: 'ear', translationKey: 'enum.modeListData.ear' },
  { id: 4, title: 'Forehead', value: 'forehead', translationKey: 'enum.modeListData.forehead' },
  { id: 5, title: 'Rectal', value: 'rectal', translationKey: 'enum.modeListData.rectal' },
  { id: 6, title: 'By App', value: 'by_app', translationKey: 'enum.modeListData.by_app' },
];

/** In hours. */
export const temperatureReminderArray = [1, 2, 3, 4, 5, 6, 8, 12, 15, 24].map((hours) => {
  const title = { 1: 'Every Hour', 24: 'Every day' }[hours] ?? `Every ${hours} Hour`;
  return { id: hours, value: hours, title };
});

// Medicine

/** The ids of the first two are also the frequencies of their repeats. */
export const frequencyArray = [
  {
    id: 3,
    title: 'At Regular Intervals',
    translationKey: 'medicine.frequencyArray.atRegularIntervals',
    value: MedicineFrequencyEnum.AT_REGULAR_INTERVALS,
  },
  {
    id: 2,
    title: 'On Specific Days Of The Week',
    translationKey: 'medicine.frequencyArray.onSpecificDaysOfTheWeek',
    value: MedicineFrequencyEnum.ON_SPECIFIC_DAYS_OF_THE_WEEK,
  },
  {
    id: 4,
    title: 'As Needed',
    translationKey: 'medicine.frequencyArray.asNeeded',
    value: MedicineFrequencyEnum.AS_NEEDED,
  },
];

const slot = (id: number, title: string, value: string, minTime: string, maxTime: string) => ({
  id,
  title,
  translationKey: `medicine.timeOfDayList.${title.charAt(0).toLowerCase()}${title.slice(1).replace(/ /g, '')}`,
  value,
  minTime,
  maxTime,
});

export const timeOfDayList = [
  slot(1, 'Before Breakfast', Dose.BEFORE_BREAKFAST, '05:00', '11:00'),
  slot(2, 'After Breakfast', Dose.AFTER_BREAKFAST, '08:00', '12:00'),
  slot(3, 'Before Lunch', Dose.BEFORE_LUNCH, '11:00', '15:00'),
  slot(4, 'After Lunch', Dose.AFTER_LUNCH, '12:00', '16:00'),
  slot(5, 'Before Dinner', Dose.BEFORE_DINNER, '16:00', '20:00'),
  slot(6, 'After Dinner', Dose.AFTER_DINNER, '19:00', '22:00'),
  slot(7, 'In Morning', Dose.IN_MORNING, '05:00', '11:00'),
  slot(8, 'At Bedtime', Dose.AT_BEDTIME, '19:00', '21:00'),
  slot(9, 'Before Food', Dose.BEFORE_FOOD, '00:00', '23:59'),
  slot(10, 'After Food', Dose.AFTER_FOOD, '00:00', '23:59'),
  slot(11, 'At Specific Time', Dose.AT_SPECIFIC_TIME, '00:00', '23:59'),
];

/** The dose slots of a medicine for its form, in the order of the day. */
export const editTimeOfDay = (doses: DoseTime[] = []) =>
  timeOfDayList.flatMap((row) =>
    doses
      .filter(({ timeOfDay }) => timeOfDay === row.value)
      .map(({ time, amount }) => ({ ...row, time, selectedAmount: amount })),
  );

export const listDays = [
  { title: 'S', value: 'SU', translationKey: 'medicine.listDays.sundayAbbreviation', checked: false },
  { title: 'M', value: 'MO', translationKey: 'medicine.listDays.mondayAbbreviation', checked: false },
  { title: 'T', value: 'TU', translationKey: 'medicine.listDays.tuesdayAbbreviation', checked: false },
  { title: 'W', value: 'WE', translationKey: 'medicine.listDays.wednesdayAbbreviation', checked: false },
  { title: 'T', value: 'TH', translationKey: 'medicine.listDays.thursdayAbbreviation', checked: false },
  { title: 'F', value: 'FR', translationKey: 'medicine.listDays.fridayAbbreviation', checked: false },
  { title: 'S', value: 'SA', translationKey: 'medicine.listDays.saturdayAbbreviation', checked: false },
];

export const medicinesSelectList = [
  { id: 1, title: 'g', value: 'g', translationKey: 'medicine.medicinesSelectList.g' },
  { id: 2, title: 'mg', value: 'mg' },
  { id: 3, title: 'oz', value: 'oz', translationKey: 'medicine.medicinesSelectList.oz' },
  { id: 4, title: 'ml', value: 'ml', translationKey: 'medicine.medicinesSelectList.ml' },
  { id: 5, title: 'fl oz', value: 'fl oz', translationKey: 'medicine.medicinesSelectList.floz' },
  { id: 6, title: 'drops', value: 'drops', translationKey: 'medicine.medicinesSelectList.drops' },
  { id: 7, title: 'pcs', value: 'pcs', translationKey: 'medicine.medicinesSelectList.pcs' },
  { id: 8, title: 'tsp', value: 'tsp', translationKey: 'medicine.medicinesSelectList.tsp' },
  { id: 9, title: 'tbsp', value: 'tbsp', translationKey: 'medicine.medicinesSelectList.tbsp' },
];

export const medicineReminderArray = [
  { id: 1, title: 'Never', translationKey: 'medicine.medicineReminderArray.never', value: 'never' },
  { id: 2, title: 'Today', translationKey: 'medicine.medicineReminderArray.today', value: 'today' },
  { id: 3, title: 'Tommorrow', translationKey: 'medicine.medicineReminderArray.tommorrow', value: 'tommorrow' },
  { id: 4, title: 'Daily', translationKey: 'medicine.medicineReminderArray.daily', value: 'daily' },
  { id: 5, title: 'Weekly', translationKey: 'medicine.medicineReminderArray.weekly', value: 'weekly' },
];

// Vaccination and milestones

export const takenArray = [
  { id: 1, title: 'Taken', value: BTActivityStatusEnum.COMPLETED },
  { id: 2, title: 'Skipped', value: BTActivityStatusEnum.NOT_COMPLETE },
  { id: 3, title: 'Pending', value: BTActivityStatusEnum.PENDING },
];

const bullets = (...keys: string[]) => keys.map((title, at) => ({ id: at + 1, title }));

export const labelItemForVaccinationAgainst = bullets('label.chooseFromListOfDiease', 'label.ifDieaseNotListed');
export const labelItemForNoVaccineFounds = bullets(
  'activity.ifTheVaccineIsNotListed',
  'activity.clickHereToAddANewVaccine',
);
export const labelItemForReminderPopUpData = bullets(
  'activity.yourChildReceivesFullProtectionAtTheRightTime',
  'activity.YouDontMissImportantMilestones',
  'activity.peaceOfMindKnowingYouareStayingOnTopofTheirHealthNeeds',
);

export const statusArray = [
  { id: 1, title: 'activity.reached', value: MilestoneStatusEnum.REACHED },
  { id: 2, title: 'activity.not_yet', value: MilestoneStatusEnum.NOT_YET },
  { id: 3, title: 'activity.not_sure', value: MilestoneStatusEnum.NOT_SURE },
];

// Charts and calendars

export const WEEK_DAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
export const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
export const hours24format = () => Array.from({ length: 25 }, (_, hour) => hour);
