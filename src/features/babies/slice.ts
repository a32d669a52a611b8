import type { Baby, BabyInput, Id, PdfLink, Upload } from '@contract/types';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { answer, slice } from '@/foundation/store/slice';

export const getBabyListAPI = routine<void, Baby[]>('BABY/GET_BABY_LIST');
export const addBabyAPI = routine<BabyInput, Baby>('BABY/ADD_BABY');
export const updateBabyAPI = routine<{ patientId: Id; data: Partial<BabyInput> }, Baby>('BABY/UPDATE_BABY');
export const deleteBabyAPI = routine<{ patientId: Id }, true>('BABY/DELETE_BABY');

/** Makes an uploaded picture the photo of a baby. */
export const babyProfileImageAddToDatabase = routine<{ patientId: Id; data: Upload }, Baby>(
  'BABYPROFILE/BABY_PROFILE_IMAGE_ADD_TO_DATABASE',
);

// Charts as documents; the server draws them

type Export = { patientId: Id };
export const getDownloadGrowthChartPDF = routine<Export, PdfLink>('GROWTH/GET_DOWNLOAD_GROWTH_CHART_PDF');
export const getDownloadTemperatureChartPDF = routine<Export, PdfLink>('TEMPERATURE/DOWNLOAD_TEMP_CHART_PDF');
export const getDownloadTeethingChartPDF = routine<Export, PdfLink>('TEMPERATURE/DOWNLOAD_TEETH_CHART_PDF');
export const downloadVaccinationScheduler = routine<Export, PdfLink>('VACCINATION/DOWNLOAD_VACCINATION_SCHEDULER');

const absent = <Value>() => undefined as Value | undefined;

const initialState = {
  babyListData: absent<Baby[]>(),
  isLoadingBabyList: false,
  addBabyData: absent<Baby>(),
  isLoadingAddBaby: false,
  updateBabyData: absent<Baby>(),
  isLoadingupdateBaby: false,
  deleteBabyData: absent<true>(),
  isLoadingDeleteBaby: false,
};

export const babySlice = slice(
  REDUCER_KEYS.ADDBABY_REDUCER,
  initialState,
  answer(getBabyListAPI, 'babyListData', { loading: 'isLoadingBabyList', failed: {} }),
  answer(addBabyAPI, 'addBabyData', { loading: 'isLoadingAddBaby', failed: {} }),
  answer(updateBabyAPI, 'updateBabyData', { loading: 'isLoadingupdateBaby', failed: {} }),
  answer(deleteBabyAPI, 'deleteBabyData', { loading: 'isLoadingDeleteBaby', failed: {} }),
);

export const {
  babyListDataSelector,
  isLoadingBabyListSelector,
  addBabyDataSelector,
  isLoadingAddBabySelector,
  updateBabyDataSelector,
  isLoadingupdateBabySelector,
  deleteBabyDataSelector,
  isLoadingDeleteBabySelector,
} = babySlice.selectors;
