import { all, put, takeEvery } from 'redux-saga/effects';
import { crashReporterRecordError } from '../analytics';
import { resetAllData } from '../api';
import { keepDraftsOf } from '../drafts';
import { displayErrorAlert } from '../helpers';
import { outdated } from '../store/answers';
import type { RoutineAction } from '../store/routine';
import { deleteUser, userLogout } from './calls';
import { type Failure, setGlobalError, signedOut } from './routines';

function* heedFailure({ payload: { error, input, isQuiet } }: RoutineAction<Failure>) {
  if (error instanceof Error) return crashReporterRecordError(error);
  if (!isQuiet) displayErrorAlert(error);
  // The baby may have been deleted, or is no longer shared.
  if (error?.status === 403 && input?.patientId) yield put(outdated(['GET /patient-tracking/patient']));
}

export default function* appWorker() {
  yield all([
    takeEvery<RoutineAction<Failure>>(setGlobalError.TRIGGER, heedFailure),
    takeEvery(signedOut.TRIGGER, () => resetAllData()),
    takeEvery([userLogout.SUCCESS, deleteUser.SUCCESS], () => keepDraftsOf()),
  ]);
}
