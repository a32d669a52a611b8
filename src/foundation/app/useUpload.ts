import type { FileFor } from '@contract/codes';
import type { Attachment, ErrorBody } from '@contract/types';
import { useRef, useState } from 'react';
import type { Outcome } from '../store/outcome';
import { useCall } from '../store/useCall';
import { type FileRecord, type LocalFile, submitFileAdd, submitFileUpload } from './calls';

type Rules<Registered> = {
  forType: FileFor;
  /** False for what registers its files in its own call: profile photos, health documents. */
  register?: Registered;
};

/**
 * Uploads picked files and hands their records to this caller alone; nothing when one of them was refused.
 * Uploads of one caller wait for each other.
 */
export function useUpload<Registered extends boolean = true>({ forType, register }: Rules<Registered>) {
  type Stored = Registered extends false ? FileRecord : Attachment;
  const [send] = useCall(submitFileUpload);
  const [add] = useCall(submitFileAdd);
  const [waiting, setWaiting] = useState(0);
  const [error, setError] = useState<ErrorBody | true>();
  const last = useRef<Promise<unknown>>(Promise.resolve());

  async function store(files: LocalFile[]): Promise<Outcome> {
    setError(undefined);
    const sent = await send({ files });
    if (!sent.ok) return sent;
    const data = sent.data.map((file) => ({ ...file, forType }));
    return register === false ? { ok: true, data } : add({ data });
  }

  async function upload(files: LocalFile[]): Promise<Stored[] | undefined> {
    setWaiting((count) => count + 1);
    const mine = last.current.then(() => store(files));
    last.current = mine;
    const outcome = await mine;
    setWaiting((count) => count - 1);
    if (outcome.ok) return outcome.data as Stored[];
    setError(outcome.error ?? true);
  }

  /** The way to the server was at fault, not the file. */
  const mayRetry = error === true || (error?.status ?? 0) >= 500;
  return { upload, busy: waiting > 0, error, mayRetry };
}
