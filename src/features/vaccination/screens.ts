import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import type { ActivityStatus } from '@contract/codes';
import type { Vaccination } from '@contract/schedules';
import type { Id } from '@contract/types';
import type { Vaccine } from '@contract/vaccinations';
import { screen } from '@/components/screen';
import type { DetailParams } from '@/features/activityDetails/ActivityDetailScreen';
import type { LogParams } from '@/features/activityLog/log';

/** A card of the calendar: it names a vaccine without describing it. */
interface Reminder {
  id: Id;
  vaccination?: { vaccinationId?: Id; activityId?: Id };
}

export interface VaccinationParams extends LogParams {
  /** The dose, or a vaccine of which nothing is planned. */
  data?: Vaccination | { details?: Vaccine };
  /** Of a dose that has to be looked up. */
  editId?: Id;
  vaccineInfoFormOtherScreen?: Reminder;
  /** Nothing is planned of the vaccine: it is to be, or was given already. */
  fromCustomVacccination?: boolean;
  /** The only answer that the opener can use. */
  showSpecificStatusOnly?: ActivityStatus;
  /** The dose that was just logged. */
  activityData?: Activity;
}

interface SelectParams extends Omit<VaccinationParams, 'data'> {
  /** What the vaccine is to protect against. */
  data?: { selectedVaccinationAgainst?: { title: string }[] };
}

interface OwnVaccineParams extends Omit<VaccinationParams, 'data'> {
  /** What the form starts with. */
  searchText?: string;
  description?: string;
  selectedVaccinationAgainst?: string[];
  /** Its next dose is planned, in place of logging one. */
  isNextDose?: boolean;
}

const form = () => import('./RecordVaccinationScreen');
const selection = () => import('./SelectVaccination');

export const screens = {
  Vaccination: screen<DetailParams>(() => import('./VaccinationScreen')),
  RecordVaccination: screen<VaccinationParams>(form),
  ScheduleNextCustomVaccinationDoseScreen: screen<VaccinationParams>(form),
  SelectedVaccinationAgainstScreen: screen<SelectParams>(selection),
  SelectedVaccinationScreen: screen<SelectParams>(selection),
  VaccinationCard: screen<{ babyDetails?: Baby }>(() => import('./VaccinationCard')),
  AddCustomVaccination: screen<OwnVaccineParams>(() => import('./AddCustomVaccination')),
};
