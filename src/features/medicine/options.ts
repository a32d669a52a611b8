import { TIME_OF_DAY as Dose, MEDICINE_FREQUENCY, type TimeOfDay } from '@contract/codes';
import type { Time } from '@contract/types';

export const frequencyArray = [
  {
    title: 'At Regular Intervals',
    translationKey: 'medicine.frequencyArray.atRegularIntervals',
    value: MEDICINE_FREQUENCY.AT_REGULAR_INTERVALS,
  },
  {
    title: 'On Specific Days Of The Week',
    translationKey: 'medicine.frequencyArray.onSpecificDaysOfTheWeek',
    value: MEDICINE_FREQUENCY.ON_SPECIFIC_DAYS,
  },
  {
    title: 'As Needed',
    translationKey: 'medicine.frequencyArray.asNeeded',
    value: MEDICINE_FREQUENCY.AS_NEEDED,
  },
];

const slot = (title: string, value: TimeOfDay, minTime: Time, maxTime: Time) => ({
  title,
  translationKey: `medicine.timeOfDayList.${title.charAt(0).toLowerCase()}${title.slice(1).replace(/ /g, '')}`,
  value,
  minTime,
  maxTime,
});

export const timeOfDayList = [
  slot('Before Breakfast', Dose.BEFORE_BREAKFAST, '05:00', '11:00'),
  slot('After Breakfast', Dose.AFTER_BREAKFAST, '08:00', '12:00'),
  slot('Before Lunch', Dose.BEFORE_LUNCH, '11:00', '15:00'),
  slot('After Lunch', Dose.AFTER_LUNCH, '12:00', '16:00'),
  slot('Before Dinner', Dose.BEFORE_DINNER, '16:00', '20:00'),
  slot('After Dinner', Dose.AFTER_DINNER, '19:00', '22:00'),
  slot('In Morning', Dose.IN_MORNING, '05:00', '11:00'),
  slot('At Bedtime', Dose.AT_BEDTIME, '19:00', '21:00'),
  slot('Before Food', Dose.BEFORE_FOOD, '00:00', '23:59'),
  slot('After Food', Dose.AFTER_FOOD, '00:00', '23:59'),
  slot('At Specific Time', Dose.AT_SPECIFIC_TIME, '00:00', '23:59'),
];
