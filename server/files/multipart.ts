import type { Readable } from 'node:stream';
import { Busboy } from '@fastify/busboy';
import type { FastifyRequest } from 'fastify';
import { refuse } from '../foundation/refusals';
import { MAX_VIDEO } from './files';

export type FilePart = { file: Readable; filename?: string };

/** With some room for what stands around the file. */
const MAX_FORM = MAX_VIDEO + 64 * 1024;

/** Long enough to hear the answer for a client that is in the middle of sending. */
const FAREWELL = 2000;

function tooLarge(raw: FastifyRequest['raw']) {
  setTimeout(() => raw.complete || raw.destroy(), FAREWELL).unref();
  return refuse(413);
}

function reader(type: string) {
  try {
    return new Busboy({ headers: { 'content-type': type }, limits: { files: 1 } });
  } catch {
    throw refuse(400); // no boundary is named
  }
}

/** The file of a form, as a stream that fails where the body breaks off or grows too large. */
export function filePart({ raw, headers }: FastifyRequest): Promise<FilePart> {
  const type = headers['content-type'];
  if (!type?.startsWith('multipart/form-data')) throw refuse(415);
  if (Number(headers['content-length']) > MAX_FORM) throw tooLarge(raw);
  const form = reader(type);
  return new Promise((resolve, reject) => {
    let file: Readable | undefined;
    let received = 0;
    /** What still comes is dropped. */
    const stop = () => raw.unpipe(form).resume();
    const fail = (refusal = refuse(400)) => {
      stop();
      file?.destroy(refusal);
      reject(refusal);
    };
    form.on('file', (_field, stream, filename) => {
      file = stream.on('error', () => {}).on('close', stop);
      resolve({ file: stream, filename });
    });
    form.on('error', () => fail()).on('finish', () => reject(refuse(400)));
    raw.on('close', () => raw.complete || fail());
    raw.on('data', function count(chunk: Buffer) {
      received += chunk.length;
      if (received <= MAX_FORM) return;
      raw.off('data', count);
      fail(tooLarge(raw));
    });
    raw.pipe(form);
  });
}
