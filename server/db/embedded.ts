import { existsSync, fsyncSync } from 'node:fs';
import { readdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { UserId } from '@contract/types';
import { PGlite } from '@electric-sql/pglite';
import { pg_trgm } from '@electric-sql/pglite/contrib/pg_trgm';
import { NodeFS } from '@electric-sql/pglite/nodefs';
import { callerId } from '../foundation/caller';
import { toDisk } from '../foundation/disk';
import { logError } from '../foundation/log';
import type { Count, Driver, Rows } from './connection';

const TIDY_EVERY = 10 * 60_000;
const extensions = { pg_trgm };

/**
 * The engine is a whole PostgreSQL: it knows what must be on the disk before what, and asks for it. The library turns
 * that off and has no way there, so that a power cut would destroy the database.
 */
class Disk extends NodeFS {
  static readonly startParams = [
    ...PGlite.defaultStartParams.filter((param) => param !== '-F'),
    ...['-c', 'wal_sync_method=fsync'], // the others don't come by here
  ];

  override async init(...[lite, options]: Parameters<NodeFS['init']>) {
    const { emscriptenOpts } = await super.init(lite, options);
    emscriptenOpts.preRun!.push(({ FS, NODEFS }) => {
      NODEFS.stream_ops.fsync = ({ nfd, node }: { nfd: number; node: { mode: number } }) => {
        if (!NODEFS.isWindows || FS.isFile(node.mode)) NODEFS.tryFSOperation(() => fsyncSync(nfd));
        return 0;
      };
    });
    return { emscriptenOpts };
  }
}

/** Lies in the folder until a new database is whole. */
const UNFINISHED = 'unfinished';

/** Nobody else may be using it, see `lockFolder`. */
async function openFolder(folder: string) {
  const within = (name: string) => path.join(folder, name);
  if (existsSync(within(UNFINISHED))) {
    const names = (await readdir(folder)).filter((name) => name !== 'lock' && name !== UNFINISHED);
    for (const name of names) await rm(within(name), { recursive: true });
  }
  const isNew = !existsSync(within('PG_VERSION'));
  if (isNew) {
    await writeFile(within(UNFINISHED), '');
    await toDisk([folder, path.dirname(folder)]);
  }
  await rm(within('postmaster.pid'), { force: true }); // a power cut may have left it empty: the engine would not start
  const options = { fs: new Disk(folder), startParams: Disk.startParams, extensions };
  const lite = await PGlite.create(options).catch((cause) => {
    throw new Error(`The database in ${folder} doesn't start. Is there room left on its disk?`, { cause });
  });
  // A new database was only copied to its place, and so was one that somebody has brought back.
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const lasting = entries.filter((entry) => entry.isFile() || entry.isDirectory());
  await toDisk([folder, ...lasting.map((entry) => path.join(entry.parentPath, entry.name))]);
  if (isNew) {
    await rm(within(UNFINISHED));
    await toDisk([folder]);
  }
  return lite;
}

/** Numbers of types in every PostgreSQL. Nothing else that is stored can be long. */
const [TEXT, JSONB] = [25, 3802];
function counted(count?: Count) {
  if (!count) return undefined;
  const read = (value: string) => {
    count(value.length);
    return value;
  };
  return { parsers: { [TEXT]: read, [JSONB]: (value: string) => JSON.parse(read(value)) } };
}

/** After a panic, as on a full disk, the engine leaves everybody waiting. The next start finds all that was saved. */
function endAfterPanic(error: Error & { severity?: string }): never {
  if (error.severity === 'PANIC') {
    logError('The database has given up, and so does this server', error);
    process.exit(1);
  }
  throw error;
}

const questionsTo = (lite: Pick<PGlite, 'query' | 'exec'>) => ({
  run: async (text: string, values?: unknown[], count?: Count) =>
    (await lite.query(text, values, counted(count)).catch(endAfterPanic)).rows as Rows,
  script: (text: string) => lite.exec(text).catch(endAfterPanic),
});

/** Milliseconds from which on others notice that they wait. */
const FELT = 50;

/** In a folder, or in memory, where it may begin with what `dump` has given. */
export async function openEmbedded(place?: string | Blob) {
  const lite = await (typeof place === 'string'
    ? openFolder(place)
    : PGlite.create({ loadDataDir: place, extensions }));
  const questions = questionsTo(lite);
  /** There is one connection. Whoever has just kept all others from it leaves it to them for as long. */
  const resting = new Map<UserId | undefined, Promise<void>>();
  // A PostgreSQL of its own tidies up by itself; here nobody else does, and queries would slow down as tables grow.
  async function tidyUp() {
    await questions.script('vacuum analyze');
    await questions.script('checkpoint'); // or its log grows for as long as the server runs
  }
  let tidied = Promise.resolve();
  const tidy = setInterval(() => {
    tidied = tidyUp().catch((error) => logError('The database could not be tidied', error));
  }, TIDY_EVERY);
  tidy.unref();
  return {
    ...questions,
    async transaction(work) {
      const caller = callerId();
      await resting.get(caller);
      const begin = async (tx: Pick<PGlite, 'query' | 'exec'>) => {
        const began = performance.now();
        try {
          return await work(questionsTo(tx).run, questionsTo(tx).script);
        } finally {
          const held = performance.now() - began;
          const rest = async () => {
            await setTimeout(held);
            resting.delete(caller);
          };
          if (held > FELT) resting.set(caller, rest());
        }
      };
      return lite.transaction(begin).catch(endAfterPanic) as ReturnType<typeof work>;
    },
    listen: (channel, heard) => lite.listen(channel, heard),
    alone: (work) => work(),
    check: () => lite.waitReady,
    close: async () => {
      clearInterval(tidy);
      await tidied;
      await lite.close();
    },
    dump: () => lite.dumpDataDir('none'),
  } satisfies Driver & { dump(): Promise<Blob> };
}
