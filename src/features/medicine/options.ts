import { TIME_OF_DAY as Dose, MEDICINE_FREQUENCY, type TimeOfDay } from '@contract/codes';
import type { Time } from '@contract/types';

/** The ids of the first two are also the frequencies of their repeats. */
export const frequencyArray = [
  {
    id: 3,
    title: 'At Regular Intervals',
    translationKey: 'medicine.frequencyArray.atRegularIntervals',
    value: MEDICINE_FREQUENCY.AT_REGULAR_INTERVALS,
  },
  {
    id: 2,
    title: 'On Specific Days Of The Week',
    translationKey: 'medicine.frequencyArray.onSpecificDaysOfTheWeek',
    value: MEDICINE_FREQUENCY.ON_SPECIFIC_DAYS,
  },
  {
    id: 4,
    title: 'As Needed',
    translationKey: 'medicine.frequencyArray.asNeeded',
    value: MEDICINE_FREQUENCY.AS_NEEDED,
  },
];

const slot = (id: number, title: string, value: TimeOfDay, minTime: Time, maxTime: Time) => ({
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
