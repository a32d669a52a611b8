import path from 'node:path';
import files from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { allCategories } from './content/articles';
import { namePage } from './content/namesPage';
import { publicAddresses, publicPage } from './content/publicPages';
import { articlePage } from './features/articles';
import { recipePage } from './features/recipesPage';
import { languageOf, refuse, speakTo } from './refusals';

/** Names that carry a digest of the content never change their content. */
const DIGEST = /[.-][0-9a-f]{16,}\./;

/** The built app, and its first page for every address that the app itself understands. */
export async function serveApp(server: FastifyInstance, root: string) {
  for (const address of publicAddresses) {
    server.get(address, ({ headers }, reply) =>
      reply
        .type('text/html; charset=utf-8')
        .header('vary', 'accept-language')
        .send(publicPage(address, languageOf(headers['accept-language']))),
    );
  }
  const shared: [address: string, pageOf: (name: string) => string | undefined | Promise<string | undefined>][] = [
    ...allCategories.map(({ slug }): [string, typeof articlePage] => [`/${slug}`, articlePage]),
    ['/recipes', recipePage],
  ];
  for (const [address, pageOf] of shared) {
    server.get<{ Params: { name: string } }>(`${address}/:name`, async ({ headers, params }, reply) => {
      const page = await speakTo(languageOf(headers['accept-language']), () => pageOf(params.name));
      if (!page) return reply.callNotFound();
      return reply.type('text/html; charset=utf-8').header('vary', 'accept-language').send(page);
    });
  }
  for (const language of ['en', 'hi'] as const) {
    server.get<{ Params: { name: string } }>(`/${language}/baby-names/:name`, ({ params }, reply) => {
      const page = namePage(params.name, language);
      return page ? reply.type('text/html; charset=utf-8').send(page) : reply.callNotFound();
    });
  }
  await server.register(files, {
    root,
    preCompressed: true,
    cacheControl: false,
    setHeaders: (reply, file) =>
      reply.header('cache-control', DIGEST.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache'),
  });
  server.setNotFoundHandler((request, reply) => {
    const address = request.url.split('?')[0]!;
    const isPage =
      request.method === 'GET' && !path.extname(address) && !/^\/(api|files|uploads|media|dev)\//.test(address);
    if (!isPage) throw refuse(404);
    return reply.sendFile('index.html');
  });
}
