import type { Appointment } from '@contract/appointments';
import { ACTIVITY_STATUS } from '@contract/codes';
import type { Activity, Baby } from '@contract/types';
import { askForRegion } from '@/features/activities/open';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { navigate, type RouteName } from '@/foundation/navigation';
import type { RecordLink } from './calls';

export interface LinkedKind {
  /** Of the activity: its name, picture and colour. */
  type: string;
  link: RecordLink;
  /** Under this name its form hands the record back. */
  param: string;
  /** The form that makes one, and what it is told besides the visit. */
  route: RouteName;
  params?: object;
  /** Measured at the doctor's. The others may belong to the reason for the visit. */
  needsCheckIn: boolean;
  recordsOf: (visit: Appointment) => Activity[];
  /** A visit has as many as there are. */
  isList?: true;
}

const one = (record?: Activity) => (record ? [record] : []);

/** What can belong to a visit: a line a kind. */
export const LINKED: LinkedKind[] = [
  {
    type: Type.TEMPERATURE,
    link: 'temperatureActivityId',
    param: 'temperatureParamData',
    route: 'Temperature',
    needsCheckIn: true,
    recordsOf: ({ temperature }) => one(temperature),
  },
  {
    type: Type.GROWTH,
    link: 'growthActivityId',
    param: 'growthParamData',
    route: 'Growth',
    needsCheckIn: true,
    recordsOf: ({ growth }) => one(growth),
  },
  {
    type: Type.SYMPTOMS,
    link: 'symptomActivityId',
    param: 'symptomsParamData',
    route: 'AddSymptoms',
    needsCheckIn: false,
    recordsOf: ({ symptom }) => one(symptom),
  },
  {
    type: Type.VACCINATION,
    link: 'vaccinationActivityIds',
    param: 'vacciationParamData',
    route: 'SelectedVaccinationAgainstScreen',
    params: { data: {}, showSpecificStatusOnly: ACTIVITY_STATUS.COMPLETED },
    needsCheckIn: false,
    recordsOf: ({ vaccinations }) => vaccinations,
    isList: true,
  },
  {
    type: Type.MILESTONE,
    link: 'milestoneActivityIds',
    param: 'milestoneParamData',
    route: 'MilestoneDetailsEdit',
    needsCheckIn: true,
    recordsOf: ({ milestones }) => milestones,
    isList: true,
  },
];

/** Known before the visit: what it is for. */
export const REASONS = LINKED.filter(({ needsCheckIn }) => !needsCheckIn);

/** The way back from the form of a record to the screen of the visit. */
export const wayBack = (visit: Partial<Pick<Appointment, 'id' | 'startDate'>>, navigateFrom: RouteName) => ({
  navigateFrom,
  appointmentId: visit.id,
  appointmentStartDate: visit.startDate,
});

/** Opens the form that makes such a record for the visit. */
export function openForm({ type, route, params }: LinkedKind, baby: Baby, back: ReturnType<typeof wayBack>) {
  if (type === Type.VACCINATION && !baby.vaccinationRegion) return askForRegion(baby, undefined, back);
  navigate<any>(route, { babyDetails: baby, ...params, ...back });
}
