import type { z } from 'zod';
import type { StorageSource } from './codes';
import type { upload } from './common';
import type { FileId, Iso } from './types';

/** A stored file before it is registered. Paths are relative to the address of files. */
export type Upload = {
  filename: string;
  type: string;
  size: number;
  original: string;
  originalRaw?: string;
  thumbnailXLarge?: string;
  thumbnailLarge?: string;
  thumbnailMedium?: string;
  thumbnailSmall?: string;
  name?: string;
  averageColor?: string;
  width?: number;
  height?: number;
  duration?: number;
  base64?: string;
};
export type Attachment = Upload & { id: FileId; forType: number; createdDate?: Iso };
export type StorageUsage = { source_type: StorageSource; file_type: string; file_size: number };
export type PdfLink = { url: string } | { isEmpty: true };

export interface FileCalls {
  /** A form with one file. */
  'POST /attachment/upload': { data: FormData; answer: Upload };
  'POST /attachment': { data: z.infer<typeof upload>; answer: Attachment };
  /** A full address that opens without headers, for some minutes. */
  'GET /attachment/download/{attachmentId}': { answer: string };
  'GET /patient-tracking/app-api/{patientId}/storage-usage': { answer: StorageUsage[] };
}
