import { createHash } from 'node:crypto';
import { rm } from 'node:fs/promises';
import net from 'node:net';
import os from 'node:os';
import path from 'node:path';

/**
 * Two processes on one embedded database would destroy it. A socket serves as the lock, since it falls with its process,
 * however that ends; only its name may stay behind.
 */
export async function lockFolder(folder: string) {
  const name = `wrenfold-${createHash('sha256').update(folder).digest('hex').slice(0, 16)}`;
  const address = process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : path.join(os.tmpdir(), `${name}.sock`);
  const isHeld = await new Promise<boolean>((resolve) => {
    const probe = net.connect(address, () => resolve(true)).on('error', () => resolve(false));
    probe.unref();
  });
  if (isHeld) throw new Error(`Another server is using the data in ${path.dirname(folder)}`);
  if (process.platform !== 'win32') await rm(address, { force: true });
  await new Promise<void>((resolve, reject) => {
    net
      .createServer((socket) => socket.destroy())
      .on('error', reject)
      .listen(address, resolve)
      .unref();
  });
}
