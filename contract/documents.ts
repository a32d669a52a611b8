import { z } from 'zod';
import { DOCUMENT_OWNER, DOCUMENT_TYPE, type DocumentType } from './codes';
import { draft, flag, id, optional, paging, upload } from './common';
import type { Attachment } from './files';
import type { Done, Id, Iso, Page, UserId } from './types';

const owner = { refType: z.literal(DOCUMENT_OWNER.PATIENT), refId: id };
export const documentOwner = z.object(owner);
export const documentSearch = paging.extend({ ...owner, type: optional(z.enum(DOCUMENT_TYPE)) });
export const documentBody = z.object({
  ...owner,
  type: z.enum(DOCUMENT_TYPE),
  title: z.string().min(1).max(1000),
  isPrivate: flag.default(false),
  attachment: upload,
  ...draft,
});
export const documentChange = z.object({ isPrivate: flag });

export interface HealthDocument {
  id: Id;
  refType: typeof DOCUMENT_OWNER.PATIENT;
  /** The baby. */
  refId: Id;
  type: DocumentType;
  title: string;
  /** There for its creator alone. */
  isPrivate: boolean;
  attachment: Attachment;
  createdById: UserId;
  createdDate: Iso;
  updatedDate: Iso;
}
export interface DocumentTypeCount {
  type: DocumentType;
  count: number;
  /** Bytes. */
  size: number;
}

export interface DocumentCalls {
  /** All types, also those without a document. */
  'GET /document/get-types': { data: z.infer<typeof documentOwner>; answer: DocumentTypeCount[] };
  /** Newest first. */
  'GET /document/search': { data: z.infer<typeof documentSearch>; answer: Page<HealthDocument> };
  'GET /document/{documentId}': { answer: HealthDocument };
  'POST /document': { data: z.infer<typeof documentBody>; answer: HealthDocument };
  'PUT /document/{documentId}': { data: z.infer<typeof documentChange>; answer: HealthDocument };
  'DELETE /document/{documentId}': { answer: Done };
}
