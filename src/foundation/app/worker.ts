import type { Attachment, ErrorBody, Upload } from '@contract/types';
import { all, fork, takeEvery } from 'redux-saga/effects';
import { formFile } from '@/platform/formFile';
import { crashReporterRecordError } from '../analytics';
import { Api, type ApiReply, resetAllData } from '../api';
import { FILE_UPLOAD_API_URL, PATIENT_TRACKING_PATIENT_API_URL, USER_BASE_API_URL } from '../config';
import { buildQueryParamsUrl, displayErrorAlert, replaceVariables } from '../helpers';
import type { PayloadOf, RoutineAction } from '../store/routine';
import { serve, worker } from '../store/worker';
import * as app from './routines';

const ACTIVITY_CONFIG_URL = '/patient-tracking/activity/config/{id}';
const STORAGE_USAGE_URL = '/patient-tracking/app-api/{patientId}/storage-usage';

const getBabyListRequestApiCall = () => Api.get(PATIENT_TRACKING_PATIENT_API_URL);

const createBabyRequestApiCall = (baby: PayloadOf<typeof app.createBaby>) =>
  Api.post(PATIENT_TRACKING_PATIENT_API_URL, baby);

const setPatientDobRequestApiCall = ({ id, data }: PayloadOf<typeof app.setPatientDob>) =>
  Api.put(replaceVariables(`${PATIENT_TRACKING_PATIENT_API_URL}/{id}/updateDob`, { id }), data);

const PATIENCE = 4000;

/** Whatever the server says, the session ends on this device, and nobody who wants to leave waits long for an answer. */
async function userLogoutRequestApiCall() {
  const told = Api.post(`${USER_BASE_API_URL}/logout-mobile`).catch(() => {});
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise((giveUp) => {
    timer = setTimeout(giveUp, PATIENCE);
  });
  await Promise.race([told, silence]);
  clearTimeout(timer);
  return { status: 200, data: { success: true as const } };
}

/** Any answer in the 200 range means that the account is gone, also one without a body. */
const deleteUserRequestApiCall = async ({ form }: PayloadOf<typeof app.deleteUser>) => {
  const response = await Api.delete(USER_BASE_API_URL, form);
  return { status: 200, data: { response } };
};

const setDeviceInfoAddRequestApiCall = ({ data }: PayloadOf<typeof app.setDeviceInfoAdd>) =>
  Api.post(`${USER_BASE_API_URL}/devices/add`, data);

const getAppBannerListRequestApiCall = ({ form }: PayloadOf<typeof app.getAppBannerList>) =>
  Api.get(buildQueryParamsUrl('/common/appBanner/search', form));

const cmsSearchRequestApiCall = ({ data }: PayloadOf<typeof app.cmsSearch>) =>
  Api.get(buildQueryParamsUrl('/cms/page/search', data));

const getBabyActivityConfigRequestApiCall = ({ patientId }: PayloadOf<typeof app.getBabyActivityConfig>) =>
  Api.get(replaceVariables(ACTIVITY_CONFIG_URL, { id: patientId }));

const submitBabyActivityConfigRequestApiCall = ({ patientId, data }: PayloadOf<typeof app.submitBabyActivityConfig>) =>
  Api.post(replaceVariables(ACTIVITY_CONFIG_URL, { id: patientId }), data);

const deleteBabyActivityConfigRequestApiCall = ({ id }: PayloadOf<typeof app.deleteBabyActivityConfig>) =>
  Api.delete(replaceVariables(ACTIVITY_CONFIG_URL, { id }));

const getAccountStorageRequestApiCall = ({ patientId }: PayloadOf<typeof app.getAccountStorage>) =>
  Api.get(replaceVariables(STORAGE_USAGE_URL, { patientId }));

async function submitFileUploadRequestApiCall(file: app.LocalFile): Promise<ApiReply<Upload>> {
  const form = new FormData();
  form.append('file', await formFile(file));
  return Api.post(FILE_UPLOAD_API_URL, form);
}

const submitFileAddRequestApiCall = (record: app.FileRecord): Promise<ApiReply<Attachment>> =>
  Api.post('/attachment', record);

const USER_PHOTO_URL = `${USER_BASE_API_URL}/{userId}/profileImage`;
const userProfileImageAddRequestApiCall = ({ userId, data }: PayloadOf<typeof app.userProfileImageAddToDatabase>) =>
  Api.put(replaceVariables(USER_PHOTO_URL, { userId }), data);
const userProfileImageDeleteRequestApiCall = ({ userId }: PayloadOf<typeof app.userProfileImageDeleteFromDatabase>) =>
  Api.delete(replaceVariables(USER_PHOTO_URL, { userId }));

/** One call after the other. An answer that makes no sense is left out, a refusal ends the whole row. */
async function inTurn<Item, Data, Result = Data>(
  items: Item[],
  request: (item: Item) => Promise<ApiReply<Data>>,
  resultOf = (data: Data, _item: Item) => data as unknown as Result,
) {
  const results: Result[] = [];
  for (const item of items) {
    const { status, data } = await request(item);
    if ([200, 201].includes(status) && data) results.push(resultOf(data, item));
  }
  return { status: 200, data: results };
}

const uploadAll = ({ files }: PayloadOf<typeof app.submitFileUpload>) => inTurn(files, submitFileUploadRequestApiCall);
const forPageOrModal = (data: unknown, { isForModal }: { isForModal?: boolean }) => ({ data, isForModal });
const bodyItself = (body: unknown) => body;
const loader = true;
const accept = [200, 201];

const answerCalls = worker([
  serve(app.getBabyList, getBabyListRequestApiCall),
  serve(app.createBaby, createBabyRequestApiCall, { accept, result: bodyItself }),
  serve(app.setPatientDob, setPatientDobRequestApiCall, { accept, result: bodyItself }),
  serve(app.userLogout, userLogoutRequestApiCall, { loader, after: () => [app.signedOut()] }),
  serve(app.deleteUser, deleteUserRequestApiCall, { loader, after: () => [app.signedOut()] }),
  serve(app.setDeviceInfoAdd, setDeviceInfoAddRequestApiCall, { loader }),
  serve(app.getAppBannerList, getAppBannerListRequestApiCall, { loader }),
  serve(app.cmsSearch, cmsSearchRequestApiCall, { loader }),
  serve(app.getBabyActivityConfig, getBabyActivityConfigRequestApiCall, { loader }),
  serve(app.submitBabyActivityConfig, submitBabyActivityConfigRequestApiCall, { accept, loader }),
  serve(app.deleteBabyActivityConfig, deleteBabyActivityConfigRequestApiCall, { loader }),
  serve(app.getAccountStorage, getAccountStorageRequestApiCall, { loader, quiet: true }),
  serve(app.userProfileImageAddToDatabase, userProfileImageAddRequestApiCall),
  serve(app.userProfileImageDeleteFromDatabase, userProfileImageDeleteRequestApiCall, { accept, result: bodyItself }),
  serve(app.submitFileUpload, uploadAll, { loader, result: forPageOrModal }),
  serve(app.submitProfileImageUpload, uploadAll, { loader, result: forPageOrModal }),
  serve(
    app.submitFileAdd,
    ({ data }) => inTurn(data, submitFileAddRequestApiCall, (stored, sent) => ({ ...sent, ...stored })),
    { loader, result: forPageOrModal },
  ),
  serve(
    app.submitProfileFileAdd,
    ({ data }) => inTurn(data, submitFileAddRequestApiCall, (stored, sent) => ({ ...stored, ...sent })),
    { loader, result: forPageOrModal },
  ),
]);

/** Alerts come from the action: the next call clears the error from the state before anything is drawn. */
function showError({ payload }: RoutineAction<{ error?: Error | ErrorBody } | undefined>) {
  const error = payload?.error;
  if (error instanceof Error) crashReporterRecordError(error);
  else if (error) displayErrorAlert(error);
}

export default function* appWorker() {
  yield all([
    fork(answerCalls),
    takeEvery(app.setGlobalError.SUCCESS, showError),
    takeEvery(app.signedOut.TRIGGER, () => resetAllData()),
  ]);
}
