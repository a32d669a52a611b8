import { createHash, randomUUID } from 'node:crypto';
import { mkdtemp, realpath, rm, symlink } from 'node:fs/promises';
import net from 'node:net';
import os from 'node:os';
import path from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout } from 'node:timers/promises';

const IS_WINDOWS = process.platform === 'win32';
/** In which another process may still take what it found abandoned at the same moment. */
const DOUBT = 200;

const connect = (address: string) =>
  new Promise<net.Socket | undefined>((resolve) => {
    const socket = net.connect(address, () => resolve(socket)).on('error', () => resolve(undefined));
  });

async function take(folder: string, address: string) {
  const taken = new Error(`Another server is using the data in ${path.dirname(folder)}`);
  const holder = await connect(address);
  holder?.destroy();
  if (holder) throw taken;

  if (!IS_WINDOWS) await rm(address, { force: true });
  const name = randomUUID();
  await new Promise<void>((resolve, reject) => {
    net
      .createServer((socket) => socket.on('error', () => {}).end(name))
      .on('error', reject)
      .listen(address, resolve)
      .unref();
  });
  await setTimeout(DOUBT);
  const last = await connect(address);
  if (!last || (await text(last)) !== name) throw taken;
}

/**
 * Two processes on one embedded database would destroy it. A socket serves as the lock, since it falls with its process,
 * however that ends; only its name may stay behind. It lies in the folder itself, by whatever way one comes there.
 */
export async function lockFolder(folder: string) {
  if (IS_WINDOWS) {
    const digest = createHash('sha256').update(await realpath(folder));
    return take(folder, `\\\\.\\pipe\\wrenfold-${digest.digest('hex').slice(0, 16)}`);
  }
  // Addresses of sockets are short, those of folders may be long.
  const short = await mkdtemp(path.join(os.tmpdir(), 'wrenfold-'));
  try {
    await symlink(await realpath(folder), path.join(short, 'data'));
    await take(folder, path.join(short, 'data/lock'));
  } finally {
    await rm(short, { recursive: true });
  }
}
