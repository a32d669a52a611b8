import type { Attachment } from '@contract/types';
import type { PickedFile } from './pickedFile';

/** A photo or a film of something being written: stored, or picked and on its way to the server. */
export interface Medium {
  key: string;
  stored?: Attachment;
  picked?: PickedFile;
  /** Why the server doesn't want it. */
  refusal?: string;
}

export const storedMedium = (stored: Attachment): Medium => ({ key: String(stored.id), stored });
export const pickedMedium = (picked: PickedFile): Medium => ({ key: picked.fileName, picked });

/** As a draft gives them back: a picked file has another address after a reload, and `useMedia` looks for it. */
export const mediaOfDraft = (media: readonly Medium[]): Medium[] =>
  media.map((one) => (one.picked ? { ...one, picked: { ...one.picked, path: '' } } : one));

export const isWaiting = ({ stored, refusal }: Medium) => !stored && !refusal;
export const isVideo = ({ stored, picked }: Medium) => (stored?.type ?? picked?.mime ?? '').includes('video/');
