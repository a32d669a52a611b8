import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

const files = new Map<string, string | Buffer>();
const folders = new Set<string>();

export const write = (path: string, content: string | Buffer) => void files.set(path, content);

/** What isn't written into it anew is gone afterwards. */
export const replace = (folder: string) => void folders.add(folder);

/** Called once everything is drawn: a word that is missing must not leave a server without its pictures. */
export function store() {
  for (const folder of folders) rmSync(folder, { recursive: true, force: true });
  for (const [path, content] of files) {
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, content);
  }
}
