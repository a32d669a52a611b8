import { Api } from '@/foundation/api';
import { setBabyList } from '@/foundation/app/routines';
import {
  PATIENT_TRACKING_PATIENT_API_URL as BABIES,
  PATIENT_TRACKING_PATIENT_WITH_PATIENT_ID_API_URL as BABY,
} from '@/foundation/config';
import { replaceVariables } from '@/foundation/helpers';
import type { PayloadOf } from '@/foundation/store/routine';
import { serve, worker } from '@/foundation/store/worker';
import { emergencyInfoWorker } from './emergencyInfo';
import { exportWorkers } from './exports';
import * as babies from './slice';

const getBabyListAPIRequestApiCall = () => Api.get(BABIES);

const addBabyRequestApiCall = (baby: PayloadOf<typeof babies.addBabyAPI>) => Api.post(BABIES, baby);

const updateBabyRequestApiCall = ({ patientId, data }: PayloadOf<typeof babies.updateBabyAPI>) =>
  Api.put(replaceVariables(BABY, { patientId }), data);

const deleteBabyRequestApiCall = ({ patientId }: PayloadOf<typeof babies.deleteBabyAPI>) =>
  Api.delete(replaceVariables(BABY, { patientId }));

const babyProfileImageAddRequestApiCall = ({
  patientId,
  data,
}: PayloadOf<typeof babies.babyProfileImageAddToDatabase>) =>
  Api.put(`${replaceVariables(BABY, { patientId })}/profileImage`, data);

const accept = [200, 201];

export default worker([
  serve(babies.getBabyListAPI, getBabyListAPIRequestApiCall, {
    after: (list) => (list.length ? [setBabyList(list)] : []),
  }),
  serve(babies.addBabyAPI, addBabyRequestApiCall, { accept }),
  serve(babies.updateBabyAPI, updateBabyRequestApiCall, { accept }),
  serve(babies.deleteBabyAPI, deleteBabyRequestApiCall, { accept }),
  serve(babies.babyProfileImageAddToDatabase, babyProfileImageAddRequestApiCall),
  ...exportWorkers,
  emergencyInfoWorker,
]);
