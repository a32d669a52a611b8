import { ACTIVITY_STATUS, MEDICINE_FREQUENCY, REPEAT_FREQUENCY, TIME_OF_DAY, type TimeOfDay } from '@contract/codes';
import type { Baby, Time } from '@contract/types';
import type { Account } from '../api';
import type { Family } from '../demo/family';
import { addPhotos, photo } from './activitiesDemo';
import { addMedicine, addPlan, type PlanToStore } from './medicinePlans';

type Daily = {
  name: string;
  form: string;
  strength: string;
  isCritical?: true;
  notes?: string;
  doses: [time: Time, timeOfDay: TimeOfDay, amount: number][];
} & Partial<Pick<PlanToStore, 'startDate' | 'frequency' | 'repeatConfig'>>;

const VITAMIN_D: Daily = {
  name: 'Vitamin D',
  form: 'Drops',
  strength: '400 IU',
  doses: [['08:00', TIME_OF_DAY.AFTER_BREAKFAST, 1]],
};
const CETIRIZINE: Daily = {
  name: 'Cetirizine',
  form: 'Drops',
  strength: '10 mg/ml',
  isCritical: true,
  notes: 'Keeps the itching down at night',
  doses: [['19:10', TIME_OF_DAY.AT_BEDTIME, 5]],
};
const IRON: Daily = {
  name: 'Iron',
  form: 'Drops',
  strength: '15 mg/ml',
  isCritical: true,
  notes: 'Until the next blood test',
  doses: [['11:00', TIME_OF_DAY.BEFORE_LUNCH, 4]],
};
const BUDESONIDE: Daily = {
  name: 'Budesonide',
  form: 'Inhaler',
  strength: '100 mcg',
  isCritical: true,
  notes: 'With the spacer; rinse the mouth afterwards',
  doses: [
    ['07:15', TIME_OF_DAY.IN_MORNING, 1],
    ['19:15', TIME_OF_DAY.AT_BEDTIME, 1],
  ],
};

/** Given once, while she had a cold. */
const PARACETAMOL: Daily = {
  name: 'Paracetamol',
  form: 'Syrup',
  strength: '120 mg/5 ml',
  frequency: MEDICINE_FREQUENCY.AS_NEEDED,
  repeatConfig: { isRepeatOn: false },
  doses: [['19:05', TIME_OF_DAY.AT_SPECIFIC_TIME, 5]],
};

const PHOTOS = { medicine: photo('pill') };
const [DAYS_AGO, DAYS_AHEAD] = [20, 90];
/** Tired parents forget one now and then. */
const FORGOTTEN = 9;

/** Three weeks of doses that were given, and those to come. Today's are still open. */
export async function addMedicines({ services, people, babies, ago }: Family) {
  const midnight = ago(0, '00:00');
  async function give(baby: Baby, parent: Account, { name, form, strength, doses, ...plan }: Daily) {
    const medicineTypeString = form;
    const compositionData = [{ name, strength }];
    const { id: medicineId } = await addMedicine(services, parent.id, {
      name,
      medicineTypeString,
      compositionData,
      isSystemDefined: false,
      refId: null,
    });
    const startDate = ago(DAYS_AGO, '00:00').toISOString();
    const endDate = ago(-DAYS_AHEAD, '23:59').toISOString();
    const repeat = { freq: REPEAT_FREQUENCY.DAILY, interval: 1, count: 0, dtstart: startDate, until: endDate } as const;
    let given = 0;
    await addPlan(
      services,
      parent,
      baby.id,
      {
        activityType: 'medicine',
        timeOfDay: doses.map(([time, timeOfDay, amount]) => ({ time, timeOfDay, amount })),
        startDate,
        endDate,
        medicineId,
        medicineName: name,
        medicineTypeString,
        isSystemDefined: false,
        compositionData,
        form: form.toLowerCase(),
        strength: 0,
        strengthUnit: '',
        notes: '',
        frequency: MEDICINE_FREQUENCY.AT_REGULAR_INTERVALS,
        isCritical: false,
        isReminderOn: true,
        refillConfig: { isReminderOn: false },
        repeatConfig: { isRepeatOn: true, ...repeat },
        ...plan,
      },
      (due) => {
        if (due >= midnight) return ACTIVITY_STATUS.PENDING;
        return ++given % FORGOTTEN ? ACTIVITY_STATUS.COMPLETED : ACTIVITY_STATUS.NOT_COMPLETE;
      },
    );
  }
  await give(babies.mia, people.ana, VITAMIN_D);
  await give(babies.mia, people.ana, CETIRIZINE);
  await give(babies.mia, people.ana, { ...PARACETAMOL, startDate: ago(5, '00:00').toISOString() });
  await addPhotos(services, babies.mia.id, people.ana, PHOTOS);
  await give(babies.leo, people.ana, { ...VITAMIN_D, doses: [['09:00', TIME_OF_DAY.AFTER_BREAKFAST, 1]] });
  await give(babies.leo, people.ana, IRON);
  await give(babies.zoe, people.zara, BUDESONIDE);
}
