import type { z } from 'zod';
import type { upload } from './common';
import type { Attachment, StorageUsage, Upload } from './types';

export interface FileCalls {
  /** A form with one file. */
  'POST /attachment/upload': { data: FormData; answer: Upload };
  'POST /attachment': { data: z.infer<typeof upload>; answer: Attachment };
  /** A full address that opens without headers, for some minutes. */
  'GET /attachment/download/{attachmentId}': { answer: string };
  'GET /patient-tracking/app-api/{patientId}/storage-usage': { answer: StorageUsage[] };
}
