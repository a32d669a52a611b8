import { readFile, stat } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';
import { publicPage } from './content/publicPages';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};
const COMPRESSIBLE = /\.(html|js|css|json|map|svg|txt|wasm|ttf)$/;
/** Names that carry a digest of the content never change their content. */
const DIGEST = /[.-][0-9a-f]{16,}\./;

const brotli = (content: Buffer) =>
  promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } });
const ENCODERS = { br: brotli, gzip: promisify(gzip) as (content: Buffer) => Promise<Buffer> };

/** The built app: its files as they are, and its first page for every address that the app itself understands. */
export function serveApp(server: FastifyInstance, folder: string) {
  const compressed = new Map<string, Promise<Buffer>>();

  async function find(url: string) {
    const file = path.join(folder, path.normalize(decodeURIComponent(url)));
    if (!file.startsWith(folder + path.sep)) return undefined;
    const found = await stat(file).catch(() => undefined);
    return found?.isFile() ? { file, version: `${found.size.toString(36)}-${found.mtimeMs.toString(36)}` } : undefined;
  }

  server.get('/*', async (request, reply) => {
    const url = request.url.split('?')[0]!;
    const page = publicPage(url);
    if (page) return reply.type(TYPES['.html']!).send(page);

    const isFile = path.extname(url) !== '';
    const found = (await find(url)) ?? (isFile ? undefined : await find('/index.html'));
    if (!found) return reply.callNotFound();
    const { file, version } = found;
    const extension = path.extname(file);
    const etag = `"${version}"`;
    reply
      .type(TYPES[extension] ?? 'application/octet-stream')
      .header('etag', etag)
      .header('vary', 'accept-encoding')
      .header('cache-control', DIGEST.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
    if (request.headers['if-none-match'] === etag) return reply.status(304).send();

    const accepted = String(request.headers['accept-encoding'] ?? '');
    const encoding = (['br', 'gzip'] as const).find((name) => accepted.includes(name));
    if (!encoding || !COMPRESSIBLE.test(file)) return reply.send(await readFile(file));
    const key = `${encoding} ${version} ${file}`;
    let content = compressed.get(key);
    if (!content) {
      content = readFile(file).then(ENCODERS[encoding]);
      compressed.set(key, content);
    }
    return reply.header('content-encoding', encoding).send(await content);
  });
}
