import path from 'node:path';
import { openDatabase } from './db/open';
import { askDesk, type DeskAnswer, DeskError, deskPass } from './desk';
import { Passes } from './passes';
import { openServices } from './services';
import { readSettings, type Settings } from './settings';

async function askDatabase(settings: Settings, words: string[]) {
  const services = await openServices(settings, await openDatabase(settings));
  try {
    return await askDesk(services, words);
  } finally {
    await services.db.close();
  }
}

async function askServer({ port, dataDir, now }: Settings, words: string[]) {
  const passes = await Passes.open(path.resolve(dataDir), now).catch(() => {
    throw new DeskError(`No server keeps its data in ${dataDir}. Name its DATA_DIR or DATABASE_URL.`);
  });
  const response = await fetch(`http://127.0.0.1:${port}/desk`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${deskPass(passes)}` },
    body: JSON.stringify({ words }),
  }).catch(() => {
    throw new DeskError(
      `No server answers at port ${port}. Start it with npm start, or name its PORT or DATABASE_URL.`,
    );
  });
  if (!response.ok) throw new DeskError(`The server at port ${port} answered with ${response.status}.`);
  const { text, isRefused } = (await response.json()) as DeskAnswer;
  if (isRefused) throw new DeskError(text);
  return text;
}

async function main() {
  const settings = readSettings(process.env);
  const ask = settings.databaseUrl ? askDatabase : askServer;
  console.log(await ask(settings, process.argv.slice(2)));
}

main().catch((error) => {
  console.error(error instanceof DeskError ? error.message : error);
  process.exitCode = 1;
});
