import path from 'node:path';
import { Passes } from '../identity/passes';
import { addressOf, readSettings } from '../settings';
import { type DeskAnswer, DeskError, deskPass } from './desk';

/** The running server does it: it has what a mail to a parent, a message to their phone and a file need. */
async function ask(words: string[]) {
  const { host, port, dataDir, now } = readSettings(process.env);
  const place = `${addressOf(host)}:${port}`;
  const passes = await Passes.open(path.resolve(dataDir), now).catch(() => {
    throw new DeskError(`No server keeps its data in ${dataDir}. Name its DATA_DIR.`);
  });
  const response = await fetch(`http://${place}/desk`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization: `Bearer ${deskPass(passes)}` },
    body: JSON.stringify({ words }),
  }).catch(() => {
    throw new DeskError(`No server answers at ${place}. Start it with npm start, or name its HOST and PORT.`);
  });
  if (response.status === 404) throw new DeskError(`The server at ${place} has another DATA_DIR than ${dataDir}.`);
  if (!response.ok) throw new DeskError(`The server at ${place} answered with ${response.status}.`);
  const { text, isRefused } = (await response.json()) as DeskAnswer;
  if (isRefused) throw new DeskError(text);
  return text;
}

ask(process.argv.slice(2)).then(console.log, (error) => {
  console.error(error instanceof DeskError ? error.message : error);
  process.exitCode = 1;
});
