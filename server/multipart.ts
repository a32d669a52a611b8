import type { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { Busboy } from '@fastify/busboy';
import type { FastifyRequest } from 'fastify';
import { MAX_VIDEO } from './files';
import { refuse } from './refusals';

export type FilePart = { file: Readable & { truncated?: boolean }; filename?: string };

/** The file of a form, as a stream that fails where the body breaks off. */
export function filePart({ raw, headers }: FastifyRequest): Promise<FilePart> {
  const type = headers['content-type'];
  if (!type?.startsWith('multipart/form-data')) throw refuse(415);
  return new Promise((resolve, reject) => {
    let file: Readable | undefined;
    const fail = () => {
      const refusal = refuse(400);
      file?.destroy(refusal);
      reject(refusal);
    };
    const form = new Busboy({ headers: { 'content-type': type }, limits: { files: 1, fileSize: MAX_VIDEO } });
    form.on('file', (_field, stream, filename) => {
      file = stream.on('error', fail);
      resolve({ file: stream, filename });
    });
    pipeline(raw, form).then(() => reject(refuse(400)), fail);
  });
}
