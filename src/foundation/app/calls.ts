import type { Baby } from '@contract/babies';
import { ERROR_CODE } from '@contract/codes';
import type { Attachment, Upload } from '@contract/files';
import type { ErrorBody } from '@contract/types';
import { formFile } from '@/platform/formFile';
import { Api, bearer, whileLeaving } from '../api';
import { register } from '../ownDevice';
import { learnt, questionOf } from '../store/answers';
import { call, send } from '../store/call';
import { refusalMessage } from '../store/outcome';
import { changeUser, leftByChoice, signedOut } from './routines';

// Babies

export const getBabyList = call('GLOBAL/GET_BABIES_LIST', 'GET /patient-tracking/patient', { isKept: true });

/**
 * For whoever is about to forget one. What is shared shows only to an address that is proved: nothing is answered until the
 * server says that it is, and the babies are those from after that.
 */
export const getBabiesForSure = call('GLOBAL/GET_BABIES_FOR_SURE', async (_: object) => {
  const { emailVerified } = await send('GET /user/me', {});
  return emailVerified ? send('GET /patient-tracking/patient', {}) : undefined;
});

/** Where they are known. */
export const BABIES = questionOf(getBabyList, {});
/** What a save makes of them, until the server is asked anew. */
export const changeBabies = (change: (babies: Baby[]) => Baby[]) =>
  learnt<Baby[]>(BABIES, ({ data = [] }) => ({ data: change(data) }));

export const getAccountStorage = call(
  'GLOBAL/GET_ACCOUNT_STORAGE',
  'GET /patient-tracking/app-api/{patientId}/storage-usage',
);

// The user

const PATIENCE = 4000;

/** Whatever the server says, the session ends on this device, and nobody who wants to leave waits long for an answer. */
async function leave() {
  const told = send('POST /user/logout-mobile', {}).catch(() => {});
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise((giveUp) => {
    timer = setTimeout(giveUp, PATIENCE);
  });
  await whileLeaving(Promise.race([told, silence]));
  clearTimeout(timer);
}
export const userLogout = call<void, void>('GLOBAL/SET_USER_LOGOUT', leave, {
  after: () => [leftByChoice(), signedOut()],
});
/** The last token of a deleted account lives on to tell so. One that ended otherwise says nothing of the account. */
const isGone = (proof: string) =>
  Api.get('/user/me', { headers: bearer(proof) }).then(
    () => false,
    (error?: ErrorBody) => refusalMessage(error) === ERROR_CODE.USER_NOT_FOUND,
  );
/** In the session of whoever has just proved to own the account: that of the device may have been left open. */
export const deleteUser = call(
  'GLOBAL/DELETE_USER',
  ({ proof, ...data }: { proof: string; reasonForDelete: string }) =>
    whileLeaving(
      Api.request({ method: 'DELETE', url: '/user', data, headers: bearer(proof) }).catch(async (error?: ErrorBody) => {
        // The answer may have got lost, now or the time before, and the account be gone.
        const isDone = (!error || error.status === 401) && (await isGone(proof));
        if (!isDone) throw error;
      }),
    ),
  { after: () => [leftByChoice(), signedOut()] },
);

export const userProfileImageAddToDatabase = call(
  'PROFILE/USER_PROFILE_IMAGE_ADD_TO_DATABASE',
  'PUT /user/{userId}/profileImage',
  { after: (photo) => [changeUser(photo)] },
);
export const userProfileImageDeleteFromDatabase = call(
  'PROFILE/USER_PROFILE_IMAGE_DELETE_FROM_DATABASE',
  'DELETE /user/{userId}/profileImage',
  { after: () => [changeUser({ profileImage: {} })] },
);
export const setDeviceInfoAdd = call('GLOBAL/SET_DEVICE_INFO_ADD', register('POST /user/devices/add'));

// Files and pages

/** A file on the device, on its way to the server. */
export type LocalFile = { name: string; type: string; uri: string };
export type FileRecord = Upload & { forType: number };

/** One after the other; the first that is refused ends the row. */
async function inTurn<Item, Answer>(items: Item[], ask: (item: Item) => Promise<Answer>) {
  const answers: Answer[] = [];
  for (const item of items) answers.push(await ask(item));
  return answers;
}

export const submitFileUpload = call('GLOBAL/SUBMIT_FILE_UPLOAD', ({ files }: { files: LocalFile[] }) =>
  inTurn(files, async (file) => {
    const data = new FormData();
    data.append('file', await formFile(file));
    const stored = await send('POST /attachment/upload', { data });
    return { ...stored, name: file.name }; // on its way from a phone it has another
  }),
);
export const submitFileAdd = call('GLOBAL/SUBMIT_FILE_ADD', ({ data }: { data: FileRecord[] }) =>
  inTurn<FileRecord, Attachment>(data, (record) => send('POST /attachment', { data: record })),
);

export const cmsSearch = call('GLOBAL/CMS_SEARCH', 'GET /cms/page/search');
/**
 * A page of advice, not only on fever. It seldom changes: it is asked for once in a run of the app, and once read it is
 * there without a connection too.
 */
export const getHighFeverContent = call('TEMPERATURE/GET_HIGH_FEVER', 'GET /cms/page/{slug}', {
  isKept: true,
  goodFor: Infinity,
});
