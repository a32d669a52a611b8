import { useQuery } from '@/foundation/store/useQuery';
import { getDoctorSpeciality } from './calls';

/** Whether anybody would read a question. Until the server has said so, nothing disappears. */
export const useHasDoctors = () => useQuery(getDoctorSpeciality, {}).data?.length !== 0;
