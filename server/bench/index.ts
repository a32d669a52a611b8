import type { Baby } from '@contract/babies';
import type { Id, Page } from '@contract/types';
import { createDemo } from '../demo';
import { MINUTE_MS } from '../foundation/time';
import { startTest } from '../testing';
import { fillDatabase } from './data';
import { LINES, PAGING } from './lines';

const CALLS = 100;
/** Not measured: a server runs for weeks, and compiles its code in the first minute. */
const WARMING = 50;

const at = (sorted: number[], share: number) => sorted[Math.floor(sorted.length * share)]!;

/**
 * Median and 95th percentile in milliseconds of the calls of every area, for a baby with 10,000 records among 10,000
 * families and posts. TEST_DATABASE_URL names the PostgreSQL; without it the embedded one answers, which is slower.
 */
export async function benchServer() {
  const { server, db, signIn, services, pass, close } = await startTest();
  await createDemo(services);
  const parent = await signIn('ana');
  const { apiKey, directoryKey } = services.settings;
  /** The answer as it leaves the server: to put it together and read it is the app's part. */
  async function send(line: string, body?: object) {
    const [method, url] = line.split(' ') as ['GET' | 'POST', string];
    const headers = {
      authorization: `Bearer ${parent.accessToken}`,
      'x-api-key': url.startsWith('/healthcare/') ? directoryKey : apiKey,
    };
    const call = { method, url: `/api${url}`, headers, ...(body && { payload: body }) };
    const reply = await server.inject({ ...call, payloadAsStream: true });
    const parts: Buffer[] = await reply.stream().toArray();
    const isRefused = reply.statusCode >= 300 || parts[0]?.indexOf('{"errors"') === 0;
    if (isRefused) throw new Error(`${line}: ${Buffer.concat(parts)}`);
    return parts;
  }
  const ask = async <Answer>(line: string, body?: object): Promise<Answer> =>
    JSON.parse(Buffer.concat(await send(line, body)).toString());
  const baby = (await ask<Baby[]>('GET /patient-tracking/patient')).find(({ firstName }) => firstName === 'Mia')!;
  const now = services.settings.now();
  await fillDatabase(db, baby, (await ask<{ id: number }>('GET /user/me')).id, now);
  const first = async (line: string, body: object) => (await ask<Page<{ id: Id }>>(line, body)).results[0]!.id;
  const known = {
    baby: baby.id,
    plan: await first('POST /patient-tracking/btmedicine/search', {
      patientId: baby.id,
      startDate: now.toISOString(),
      asNeeded: true,
      ...PAGING,
    }),
    consultation: await first('POST /consultation/search', PAGING),
  };

  const results = [];
  for (const { name, call: line, body } of LINES) {
    pass(0.1); // nobody makes thousands of calls in one moment
    const times: number[] = [];
    for (let index = 0; index < WARMING + CALLS; index++) {
      const scene = { ...known, now: new Date(now.getTime() + index * MINUTE_MS) };
      const start = performance.now();
      await send(line(scene), body?.(scene));
      if (index >= WARMING) times.push(performance.now() - start);
    }
    times.sort((one, other) => one - other);
    results.push({ name, median: at(times, 0.5), p95: at(times, 0.95) });
  }
  await close();
  return results;
}
