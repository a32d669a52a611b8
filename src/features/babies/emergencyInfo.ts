import { CONTACT_TYPE, type ContactType, HEALTH_INFO_TYPE, type HealthInfoType } from '@contract/codes';
import type { Dose, Id, Phone } from '@contract/types';
import dayjs from 'dayjs';
import { Api } from '@/foundation/api';
import { getEndOfday, getStartOfday } from '@/foundation/dates';
import { buildQueryParamsUrl, replaceVariables } from '@/foundation/helpers';
import { routine } from '@/foundation/store/routine';
import { serve } from '@/foundation/store/worker';

interface Contact {
  type: ContactType;
  name: string;
  phoneNumber?: Phone;
  address?: string;
}

/** What anybody who cares for the baby in an emergency must know. */
export interface EmergencyInfo {
  parents: Contact[];
  contacts: Contact[];
  allergies: string[];
  medicines: string[];
}

interface Answers {
  contacts: Contact[];
  health: { type: HealthInfoType; name: string }[];
  doses: Pick<Dose, 'details'>[];
}

const PARENTS: string[] = [CONTACT_TYPE.FATHER, CONTACT_TYPE.MOTHER, CONTACT_TYPE.GUARDIAN];
const EMERGENCY: string[] = Object.values(CONTACT_TYPE).filter((type) => !PARENTS.includes(type));

export const toEmergencyInfo = ({ contacts, health, doses }: Answers): EmergencyInfo => ({
  parents: contacts.filter(({ type }) => PARENTS.includes(type)),
  contacts: contacts.filter(({ type }) => EMERGENCY.includes(type.toLowerCase())),
  allergies: health.filter(({ type }) => type === HEALTH_INFO_TYPE.ALLERGY).map(({ name }) => name),
  medicines: [
    // a plan has many doses
    ...new Set(doses.filter(({ details }) => details?.isCritical).map(({ details }) => details.medicine.name)),
  ],
});

export const getEmergencyInfo = routine<{ patientId: Id }, EmergencyInfo>('BABY/GET_EMERGENCY_INFO');

const DAYS_AHEAD = 21;

/** All or nothing: a card that leaves out an allergy is worse than none. */
async function getEmergencyInfoRequestApiCall({ patientId }: { patientId: Id }) {
  const get = async (path: string, query?: object) => {
    const { data } = await Api.get(buildQueryParamsUrl(replaceVariables(path, { patientId }), query));
    return data;
  };
  const [contacts, health, schedule] = await Promise.all([
    get('/patient-tracking/patient/contact-info/{patientId}'),
    get('/patient-tracking/patient/health-info/{patientId}'),
    get('/patient-tracking/btmedicine/{patientId}/medicine-schedule', {
      startDate: getStartOfday(),
      endDate: getEndOfday(dayjs().add(DAYS_AHEAD, 'day')),
    }),
  ]);
  return { status: 200, data: toEmergencyInfo({ contacts, health, doses: schedule.results }) };
}

export const emergencyInfoWorker = serve(getEmergencyInfo, getEmergencyInfoRequestApiCall);
