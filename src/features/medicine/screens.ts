import type { Baby } from '@contract/babies';
import type { Medicine, Plan } from '@contract/medicines';
import type { Dose } from '@contract/schedules';
import type { Day, Id, Iso } from '@contract/types';
import { screen } from '@/components/screen';

/** For whom, and which plan is to be changed. */
interface PlanParams {
  medicineData?: { babyDetails?: Baby; editMedicine?: Plan; draftId?: Id };
  /** The item of the daily routine that the plan belongs to. */
  routineId?: Id | null;
  /** The document that a doctor's answer, or the screen of new documents, brings along. */
  prescriptionParamData?: Plan['prescription'];
}

export interface MedicineParams extends PlanParams {
  babyDetails?: Baby;
  /** "babyDetails" opens the search at once. */
  navigateFrom?: string;
  /** The first day that is offered. */
  selectedDate?: string;
  selectedMedicineDataFromMedicineHome?: Medicine;
  /** What was searched for in vain: it becomes a medicine of one's own. */
  newMedicineName?: string;
  isNeededMedicineRedirect?: boolean;
}

export interface DoseParams {
  babyDetails?: Baby;
  /** A dose of the schedule, one that is given as needed, or a logged one of the timeline. */
  selectedMedication?: Dose;
  /** The day that the parent was looking at. Of today there is none: the form may stay open past midnight. */
  selectedDate?: Day;
  /** In its place: what the calendar knows of it. */
  medicineInfoFormOtherScreen?: { medicine?: { activityId?: Id } };
}

export const screens = {
  Medicine: screen<MedicineParams>(() => import('./MedicineScreen')),
  AddMedicineDetails: screen<PlanParams>(() => import('./AddMedicineDetails')),
  MedicineReview: screen<PlanParams>(() => import('./MedicineReview')),
  /** `activity` is the dose that a reminder is about. */
  MedicineDetails: screen<{ babyDetails?: Baby; activity?: { startDate?: Iso } }>(
    () => import('./MedicineDetailScreen'),
  ),
  MedicationDetail: screen<{ data?: Pick<Plan, 'id'> }>(() => import('./MedicationDetail')),
  MedicationEditLog: screen<DoseParams>(() => import('./MedicationEditLog')),
};
