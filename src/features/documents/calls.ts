import type { CallName } from '@contract/calls';
import { DOCUMENT_OWNER } from '@contract/codes';
import type { Id } from '@contract/types';
import { outdated } from '@/foundation/store/answers';
import { call, deletes } from '@/foundation/store/call';

const TYPES = 'GET /document/get-types';
const SEARCH = 'GET /document/search';
const STORAGE: CallName = 'GET /patient-tracking/app-api/{patientId}/storage-usage';

export const ownedBy = (patientId: Id) => ({ refType: DOCUMENT_OWNER.PATIENT, refId: patientId });

export const getDocumentType = call('DOCUMENTS/GET_DOCUMENTS_TYPE', TYPES);
export const getDocumentSearch = call('DOCUMENTS/GET_DOCUMENTS_SEARCH', SEARCH);

export const getDocument = call('DOCUMENTS/GET_DOCUMENT', 'GET /document/{documentId}');
/** An address that opens without headers, for some minutes. */
export const getUploadedAttachment = call(
  'DOCUMENTS/GET_UPLOADED_ATTACHMENT',
  'GET /attachment/download/{attachmentId}',
);

export const postDocumentUpload = call('DOCUMENTS/POST_DOCUMENTS_UPLOAD', 'POST /document', {
  outdates: [TYPES, SEARCH, STORAGE],
});
// Visits and medicines show it too.
export const updateDocumentUpload = call('DOCUMENTS/UPDATE_DOCUMENTS_UPLOAD', 'PUT /document/{documentId}', {
  after: (document) => [outdated(undefined, document)],
});
export const deleteDocument = call('DOCUMENTS/DELETE_DOCUMENT', deletes('DELETE /document/{documentId}'), {
  after: () => [outdated()],
  removes: { from: [SEARCH], isGone: ({ id }, { documentId }) => id === documentId },
});
