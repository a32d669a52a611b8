import cors from '@fastify/cors';
import files from '@fastify/static';
import fastify, { type FastifyReply, type FastifyRequest } from 'fastify';
import { ZodError } from 'zod';
import { lookupGlyph } from './content/names';
import { servePhotos } from './content/photos';
import { symptomGlyph } from './content/taxonomies';
import type { Db } from './db/connection';
import { serveDesk } from './desk/desk';
import { features } from './features';
import { serveAlbum } from './files/album';
import { serveClosedFiles } from './files/closedFiles';
import { servePictures } from './files/pictures';
import { MOST } from './foundation/bounds';
import { languageOf, refusalAfter, refuse } from './foundation/refusals';
import { MINUTE_MS } from './foundation/time';
import { createApi } from './http/api';
import { limitPatience } from './http/connections';
import { serveMails } from './messages/mails';
import { serveAppLinks } from './pages/appLinks';
import { serveGoogleSignIn } from './pages/googlePages';
import { protectPages } from './pages/pages';
import { servePaymentPage } from './pages/paymentPage';
import { openServices } from './services';
import type { Settings } from './settings';
import { serveApp } from './web';
import { everyMinute, trustIn } from './work/jobs';

function answerError(error: unknown, request: FastifyRequest, reply: FastifyReply) {
  const refusal = refusalAfter(`${request.method} ${request.url.split('?')[0]}`, error);
  const body = refusal.body(languageOf(request.headers['accept-language']));
  // For whoever develops against this server: the first field that was wrong.
  const issue = error instanceof ZodError ? error.issues[0] : undefined;
  if (issue && body.message) body.message.error = `${issue.path.join('.') || 'body'}: ${issue.message}`;
  return reply.status(refusal.status).send(body);
}

/** The whole server on a migrated database. It owns the database and closes it. */
export async function buildApp(settings: Settings, db: Db) {
  const services = await openServices(settings, db);
  await services.files.settle();
  await services.events.start();

  const server = fastify({
    bodyLimit: MOST.sent,
    trustProxy: settings.trustedProxies.length ? settings.trustedProxies : false,
    forceCloseConnections: 'idle',
    routerOptions: { maxParamLength: 300 },
    frameworkErrors: answerError,
  });

  server.setErrorHandler(answerError);
  limitPatience(server, settings);
  protectPages(server, settings);

  let isProxyKnown = settings.trustedProxies.length > 0 || !settings.log;
  server.addHook('onRequest', async ({ headers, ip }) => {
    if (isProxyKnown || !headers['x-forwarded-for']) return;
    isProxyKnown = true;
    console.warn(`If ${ip} is your proxy, name it in TRUSTED_PROXIES: until then its users share one limit.`);
  });

  // Several calls announce JSON and send nothing.
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) =>
    body === ''
      ? done(null, undefined)
      : server.getDefaultJsonParser('remove', 'remove')(request, body as string, done),
  );

  // Others announce a form.
  server.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) =>
    body === '' ? done(null, undefined) : done(refuse(415)),
  );

  // Read by the call that takes the file, once everything else about it is in order.
  server.addContentTypeParser('multipart/form-data', (_request, _body, done) => done(null));

  // Phones compare their clocks with it.
  server.addHook('onSend', async (_request, reply) => {
    reply.header('date', settings.now().toUTCString());
  });
  await server.register(cors, {
    origin: '*',
    methods: ['GET', 'POST', 'PUT', 'DELETE'],
    allowedHeaders: ['Authorization', 'x-api-key', 'Accept-Language', 'Time-Zone', 'Content-Type', 'Cache-Control'],
    maxAge: 86_400,
  });

  for (const prefix of ['/files/', '/uploads/']) {
    await server.register(files, {
      root: services.files.folder,
      prefix,
      decorateReply: false,
      index: false,
      immutable: true,
      maxAge: '365d',
      allowedPath: services.files.mayServe,
    });
  }
  await serveClosedFiles(server, services);
  servePictures(server, { symptoms: symptomGlyph, babynames: lookupGlyph });
  await servePhotos(server);
  if (!settings.databaseUrl) await serveAlbum(server);

  await server.register(
    async (scope) => {
      const api = createApi(scope, services);
      for (const feature of features) feature.routes?.(api, services);
    },
    { prefix: '/api' },
  );
  server.get('/healthz', async () => {
    await db.check();
    return { ok: true };
  });
  serveMails(server, services.mails);
  serveDesk(server, services);
  servePaymentPage(server, settings);
  serveGoogleSignIn(server, settings);
  serveAppLinks(server, settings);
  await serveApp(server, settings.appDir);

  const ending = new AbortController();
  let turn = Promise.resolve();
  const isClockTrusted = trustIn(settings.now);
  const clock = setInterval(() => {
    if (!isClockTrusted()) return;
    turn = turn.then(() => everyMinute(services, ending.signal));
  }, MINUTE_MS);
  clock.unref();

  server.addHook('preClose', async () => {
    clearInterval(clock);
    ending.abort();
    services.events.close();
  });
  server.addHook('onClose', async () => {
    await turn;
    await db.close();
    await services.files.close();
  });

  await server.ready();
  return { server, services };
}
