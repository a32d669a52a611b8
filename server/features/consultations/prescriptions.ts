import { DOCUMENT_TYPE, FILE_FOR, STORAGE_SOURCE } from '@contract/codes';
import type { Id, UserId } from '@contract/types';
import { recordsOf } from '../../db/records';
import { writeLetter } from '../../files/letter';
import type { Services } from '../../services';
import { DOCUMENT, type DocumentData } from '../documents/records';

interface Prescription {
  /** The doctor. */
  from: string;
  about: string;
  title: string;
  lines: string[];
}

/** Lays a doctor's prescription among the parent's documents, for the parent alone: whether others see it is theirs to say. */
export async function filePrescription(
  services: Services,
  owner: { userId: UserId; babyId: Id },
  { from, about, title, lines }: Prescription,
  at?: Date,
): Promise<Id> {
  const { files } = services;
  const file = writeLetter({ from, pages: [[title, ...lines]] }, about);
  const { filename } = await files.receive({ file, filename: `${title}.pdf` }, owner.userId);
  const { id: fileId } = await files.register(owner.userId, { filename, forType: FILE_FOR.DOCUMENT });
  const data: DocumentData = { type: DOCUMENT_TYPE.PRESCRIPTIONS, title, isPrivate: true };
  const { id } = await recordsOf<DocumentData>(services, DOCUMENT).add(owner, data, at);
  if (at) await services.db.rows`update records set created_at = ${at} where id = ${id}`;
  await files.use({ id, babyId: owner.babyId, source: STORAGE_SOURCE.DOCUMENT }, owner.userId, [fileId]);
  return id;
}
