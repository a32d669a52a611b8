import { call } from '@/foundation/store/call';

const OWN = 'POST /doctor/get-doctors';
const ONE = 'GET /doctor/{doctorId}';

export const getAllDoctors = call('APPOINTMENT/SEARCHDOCTORS', OWN);
/** All of them: nobody has more. */
export const OWN_DOCTORS = { data: { page: 1, size: 100 } };
export const getDoctorById = call('APPOINTMENT/GET_DOCTOR_BY_ID', ONE);
export const createDoctor = call('APPOINTMENT/CREATE_DOCTOR', 'POST /doctor', { outdates: [OWN] });
export const doctorsImageAddToDatabase = call(
  'APPOINTMENT/DOCTOR_IMAGE_ADD_TO_DATABASE',
  'PUT /doctor/{doctorId}/profileImage',
  { outdates: [OWN, ONE] },
);
export const submitnewHospitalityLocation = call(
  'APPOINTMENT/SUBMIT_NEW_HOSPITALITY_LOCATION',
  'POST /doctor/healthcare-facility',
);
export const submitnewLocation = call('APPOINTMENT/SUBMIT_NEW_LOCATION', 'POST /doctor/{doctorId}/location', {
  outdates: [OWN, ONE],
});

// The directory, which is the same for everybody

const A_DAY = 24 * 60 * 60_000;
export const getAllCities = call(
  'APPOINTMENT/GET_ALL_CITIES',
  'GET /healthcare/doctor/healthcare-facility/getAllCities',
  { goodFor: A_DAY },
);
export const getExpertiseList = call('APPOINTMENT/GET_EXPERTISELIST', 'GET /healthcare/doctor/medical-specialities', {
  goodFor: A_DAY,
});
export const getAllSearchedDoctors = call('APPOINTMENT/GET_ALL_SEARCHED_DOCTOR', 'POST /healthcare/doctor/search');
export const getDoctorByIdInHealthCare = call(
  'APPOINTMENT/GET_DOCTOR_BY_ID_IN_HEALTHCARE',
  'GET /healthcare/doctor/{directoryId}',
);
