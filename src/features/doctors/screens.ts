import type { Doctor } from '@contract/doctors';
import { screen } from '@/components/screen';
import type { RouteName } from '@/foundation/navigation';

export interface DoctorListParams {
  /** The form that a doctor is chosen for. Without one the list is only looked at. */
  navigateFrom?: Extract<RouteName, 'APPOINTMENTS_ADD_EDIT'>;
  /** Was entered just now. */
  addedDoctor?: Doctor;
}

const newDoctor = screen(() => import('./DoctorNew'));

export const screens = {
  APPOINTMENTS_DOCTORS_LIST: screen<DoctorListParams>(() => import('./DoctorList')),
  APPOINTMENTS_DOCTORS_NEW: newDoctor,
  NewDoctor: newDoctor,
  APPOINTMENTS_ADDCLINIC: screen<{ selectedDoctor?: Doctor }>(() => import('./AddEditClinic')),
};
