import { ERROR_CODE, OVERLAP_STATUS } from '@contract/codes';
import type { ErrorBody } from '@contract/types';

/** What a caller learns of its own call. Without an `error` no answer came, or one that makes no sense. */
export type Outcome<Data = unknown> =
  | { ok: true; data: Data }
  | {
      ok: false;
      error?: ErrorBody;
      /** Nothing is left to say: its caller has asked anew, or the session ended, which was told. */
      superseded?: true;
    };

type SaveOutcome = 'saved' | 'overlap' | 'refused' | 'superseded';

/** Only a stored record counts as saved, whatever the status of the answer said. */
export function saveOutcome(outcome: Outcome): SaveOutcome {
  if (outcome.ok) return isRefusal(outcome.data) ? 'refused' : 'saved';
  if (outcome.superseded) return 'superseded';
  const { status, message } = outcome.error ?? {};
  return status === OVERLAP_STATUS && !message ? 'overlap' : 'refused';
}

/** A text, or an object that says nothing, is no record either. */
function isRefusal(data: any) {
  const isRecord = !!data && typeof data === 'object' && Object.keys(data).length > 0;
  return !isRecord || typeof data.status === 'number' || Boolean(data.message);
}

/** The user was told at once. */
export const hasSessionEnded = (error?: ErrorBody) => error?.status === 401 && !refusalMessage(error);

const CHANGED: string[] = [ERROR_CODE.ENTRY_CHANGED, ERROR_CODE.PLAN_CHANGED];
/** Somebody else has saved a change since the form was opened. */
export const wasChangedMeanwhile = (error?: ErrorBody) => CHANGED.includes(refusalMessage(error));

/** The record is there no more for this user: it was deleted, or is no longer shared. Asking again changes nothing. */
export const isGone = (error?: ErrorBody) => error?.status === 403 || error?.status === 404;

/** What a refusal says: a machine code or a sentence; "" when it says nothing. */
export function refusalMessage(error?: { message?: unknown } | null): string {
  const message: any = error?.message;
  const text = message?.message ?? message;
  return typeof text === 'string' ? text : '';
}
