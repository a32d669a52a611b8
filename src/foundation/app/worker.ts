import { all, put, select, takeEvery } from 'redux-saga/effects';
import { crashReporterRecordError } from '../analytics';
import { resetAllData } from '../api';
import { keepDraftsOf } from '../drafts';
import { displayErrorAlert } from '../helpers';
import { outdated } from '../store/answers';
import type { RoutineAction } from '../store/routine';
import { deleteUser, userLogout } from './calls';
import { type Failure, setGlobalError, signedOut } from './routines';
import { isLoginSelector } from './selectors';

function* heedFailure({ payload: { error, input, isQuiet } }: RoutineAction<Failure>) {
  if (error instanceof Error) return crashReporterRecordError(error);
  if (!isQuiet) displayErrorAlert(error);
  // The baby may have been deleted, or is no longer shared.
  if (error?.status === 403 && input?.patientId) yield put(outdated(['GET /patient-tracking/patient']));
}

/**
 * Whoever signs out leaves nothing that isn't saved. A sign-in that ends with a new password has let nobody in yet: what
 * an earlier session has left waits for the next one.
 */
function* dropDrafts() {
  const wasIn: boolean = yield select(isLoginSelector);
  if (wasIn) keepDraftsOf();
}

export default function* appWorker() {
  yield all([
    takeEvery<RoutineAction<Failure>>(setGlobalError.TRIGGER, heedFailure),
    takeEvery(signedOut.TRIGGER, () => resetAllData()),
    takeEvery([userLogout.SUCCESS, deleteUser.SUCCESS], dropDrafts),
  ]);
}
