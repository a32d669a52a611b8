import type { CallName } from '@contract/calls';
import { added, questionOf } from '@/foundation/store/answers';
import { call } from '@/foundation/store/call';

const SEARCH: CallName = 'POST /consultation/search';
const ONE: CallName = 'GET /consultation/{consultationId}';
const MESSAGES: CallName = 'GET /consultation/{consultationId}/messages';
/** What a doctor's word changes. */
export const CONSULTATIONS = [SEARCH, ONE, MESSAGES];

export const getDoctorSpeciality = call('ASKANEXPERT/DOCTOR_SPECIALITY', 'GET /consultation/specialities', {
  isKept: true,
});
export const submitQuestionRecord = call('ASKANEXPERT/SET_QUESTION_RECORD', 'POST /consultation', {
  outdates: [SEARCH],
});
export const getMyQuestionList = call('ASKANEXPERT/MY_QUESTION', SEARCH, { isKept: true });
export const getMyQuestionById = call('ASKANEXPERT/MY_QUESTION_BY_ID', ONE, { isKept: true });
export const getConsultationMessageList = call('ASKANEXPERT/GET_MESSAGE_RECORD', MESSAGES, { isKept: true });
export const submitMessageRecord = call(
  'ASKANEXPERT/SUBMIT_MESSAGE_RECORD',
  'POST /consultation/{consultationId}/message',
  {
    outdates: [SEARCH, MESSAGES],
    after: (message, { consultationId }) => [
      added(questionOf(getConsultationMessageList, { consultationId }), message, 'start'),
    ],
  },
);
export const updateAdhocPaymentDetail = call(
  'MYSUBSCRIPTONS/UPDATE_ADHOC_PAYMENT_DETAIL',
  'PUT /consultation/{consultationId}',
  { outdates: [SEARCH, ONE] },
);
