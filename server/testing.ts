import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import type { Tokens, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import pg from 'pg';
import { buildApp } from './app';
import { Db } from './db/connection';
import { migrate } from './db/migrate';
import { openServer } from './db/server';
import { openInMemory, templateName } from './db/template';
import { PASSWORD } from './demo';
import { MINUTE_MS } from './foundation/time';
import { readSettings, type Settings } from './settings';
import { everyMinute } from './work/jobs';

async function serverDatabase(url: string) {
  const admin = new pg.Client({ connectionString: url });
  await admin.connect();
  const template = await templateName();
  const address = (name: string) => Object.assign(new URL(url), { pathname: `/${name}` }).href;
  await admin.query('select pg_advisory_lock(7301966)'); // test files run side by side
  const { rowCount } = await admin.query('select 1 from pg_database where datname = $1', [template]);
  if (!rowCount) {
    await admin.query(`create database ${template}`);
    const db = new Db(await openServer(address(template)));
    await migrate(db);
    await db.close();
  }
  const name = `test_${randomUUID().replaceAll('-', '')}`;
  await admin.query(`create database ${name} template ${template}`);
  await admin.query('select pg_advisory_unlock(7301966)');
  const db = new Db(await openServer(address(name)));
  const close = db.close.bind(db);
  db.close = async () => {
    await close();
    await admin.query(`drop database ${name} with (force)`);
    await admin.end();
  };
  return db;
}

/** An empty one, in memory, or on the PostgreSQL that TEST_DATABASE_URL names, which is quicker to come by. */
export function openTestDatabase(): Promise<Db> {
  const { TEST_DATABASE_URL } = process.env;
  return TEST_DATABASE_URL ? serverDatabase(TEST_DATABASE_URL) : openInMemory();
}

type Reply = { status: number; body: any; text: string; headers: Record<string, unknown> };
type Send = { as?: Tokens; body?: unknown; headers?: Record<string, string>; raw?: string | Buffer };

export const NEWBORN = { firstName: 'Mia', gender: 'female', dob: '2026-01-05T10:20:30.000Z' };

/**
 * A server of one's own on an empty database, with a clock that stands still at `now` until `pass` moves it.
 * The same tests run on a real PostgreSQL when TEST_DATABASE_URL names one.
 */
export async function startTest(changes: Partial<Settings> = {}) {
  const clock = { now: new Date('2026-03-10T12:00:00.000Z') };
  const settings: Settings = {
    ...readSettings({ NODE_ENV: 'test', DATA_DIR: 'memory' }),
    log: false,
    standInProvider: true,
    now: () => new Date(clock.now),
    ...changes,
  };
  const db = await openTestDatabase();
  const { server, services } = await buildApp(settings, db);

  async function call(line: string, { as, body, headers, raw }: Send = {}): Promise<Reply> {
    const [method, url] = line.split(' ') as ['GET' | 'POST' | 'PUT' | 'DELETE', string];
    const response = await server.inject({
      method,
      url: url.startsWith('/api') || /^\/(files|uploads|dev|healthz)/.test(url) ? url : `/api${url}`,
      payload: raw ?? (body === undefined ? undefined : JSON.stringify(body)),
      headers: {
        'x-api-key': settings.apiKey,
        'content-type': 'application/json',
        ...(as ? { authorization: `Bearer ${as.accessToken}` } : {}),
        ...headers,
      },
    });
    const isJson = String(response.headers['content-type']).startsWith('application/json');
    return {
      status: response.statusCode,
      body: isJson ? response.json() : undefined,
      text: response.body,
      headers: response.headers,
    };
  }

  /** What GraphQL answers to a question with one root field. */
  async function graphql(url: string, as: Tokens, query: string, variables: object = {}, language = 'en') {
    const headers = { 'accept-language': language };
    const { body } = await call(`POST ${url}/graphql`, { as, body: { query, variables }, headers });
    assert.equal(body.errors, undefined, JSON.stringify(body.errors));
    return Object.values(body.data)[0] as any;
  }

  /** Signs up and proves the address. */
  async function signUp(name: string): Promise<Tokens & { user: User }> {
    const email = `${name.toLowerCase()}@example.org`;
    const { body } = await call('POST /user/signup', { body: { firstName: name, email, password: PASSWORD } });
    await db.rows`update users set email_verified = true where email = ${email}`;
    return { ...body, user: (await call('GET /user/me', { as: body })).body };
  }

  /** Somebody who has an account already, such as the people of the demonstration. */
  const signIn = async (name: string): Promise<Tokens> =>
    (await call('POST /user/login', { body: { email: `${name}@example.org`, password: PASSWORD } })).body;

  const addBaby = async (parent: Tokens, baby: object = {}): Promise<Baby> =>
    (await call('POST /patient-tracking/patient', { as: parent, body: { ...NEWBORN, ...baby } })).body;

  async function share(baby: Baby, person: { user: User }, type: string, changes: { active?: boolean } = {}) {
    await db.rows`
      insert into accesses (id, baby_id, user_id, type, relation, active, created_at)
      values (${randomUUID()}, ${baby.id}, ${person.user.id}, ${type}, 'guardian', ${changes.active ?? true}, ${clock.now})`;
  }

  /** Knows everybody who has shared a baby. */
  async function acceptAll(as: Tokens) {
    const { body: invitations } = await call('GET /patient-tracking/patient/invitations', { as });
    for (const { id } of invitations) await call(`PUT /patient-tracking/patient/patient-access/${id}/accept`, { as });
  }

  return {
    acceptAll,
    server,
    services,
    db,
    call,
    graphql,
    signUp,
    signIn,
    addBaby,
    share,
    everyMinute: () => everyMinute(services),
    pass: (minutes: number) => {
      clock.now = new Date(clock.now.getTime() + minutes * MINUTE_MS);
    },
    /** The code in the newest mail. */
    code: () => /\d{4}/.exec(services.mails.sent[0]?.text ?? '')?.[0] ?? '',
    close: () => server.close(),
  };
}
export type TestServer = Awaited<ReturnType<typeof startTest>>;

/** A multipart body with one file. */
export function filePart(content: Buffer, name = 'photo.jpg', type = 'image/jpeg') {
  const head = `--cut\r\ncontent-disposition: form-data; name="file"; filename="${name}"\r\ncontent-type: ${type}\r\n\r\n`;
  return {
    raw: Buffer.concat([Buffer.from(head), content, Buffer.from('\r\n--cut--\r\n')]),
    headers: { 'content-type': 'multipart/form-data; boundary=cut' },
  };
}
