import fs from 'node:fs';
import { syncBuiltinESMExports } from 'node:module';
import path from 'node:path';
import type { seeded } from '../foundation/random';

/** Of a larger page a power cut may leave one part. */
const SECTOR = 4096;

type Change = { at: number; bytes: Buffer } | { size: number };
/** What the disk has of a file, and what the system still keeps back. */
type Content = { bytes: Buffer; late: Change[] };
/** Folders have no content. */
type Names = Map<string, Content | undefined>;

const sectorsOf = (change: Change) => {
  if ('size' in change) return [change];
  const sectors: Change[] = [];
  for (let start = 0; start < change.bytes.length; ) {
    const end = start + SECTOR - ((change.at + start) % SECTOR);
    sectors.push({ at: change.at + start, bytes: change.bytes.subarray(start, end) });
    start = end;
  }
  return sectors;
};

function changed(before: Buffer, changes: Change[]) {
  const ends = changes.map((change) => ('size' in change ? change.size : change.at + change.bytes.length));
  const after = Buffer.alloc(ends.reduce((most, end) => Math.max(most, end), before.length));
  before.copy(after);
  let size = before.length;
  changes.forEach((change, index) => {
    if ('size' in change) after.fill(0, change.size);
    else change.bytes.copy(after, change.at);
    size = 'size' in change ? change.size : Math.max(size, ends[index]!);
  });
  return after.subarray(0, size);
}

/**
 * Watches what this process writes into a folder, and leaves copies of it as they would stand after a power cut: what
 * nobody has brought to the disk may be there in part. Knows the functions that the embedded database uses.
 */
export class PowerCuts {
  private names: Names = new Map();
  private onDisk: Names;
  /** Journals keep the order of names, and lose the latest. */
  private late: ((names: Names) => void)[] = [];
  private opened = new Map<number, Content | undefined>();
  private planned: { steps: number; act: () => void }[] = [];
  private replaced: (() => void)[] = [];
  private real = { ...fs, promises: { ...fs.promises } };

  constructor(
    private folder: string,
    private random: ReturnType<typeof seeded>,
  ) {
    for (const entry of fs.readdirSync(folder, { recursive: true, withFileTypes: true })) {
      const place = path.join(entry.parentPath, entry.name);
      this.names.set(place, entry.isFile() ? { bytes: fs.readFileSync(place), late: [] } : undefined);
    }
    this.onDisk = new Map(this.names);
    this.watch();
  }

  /** The power fails after so many changes from now on. The process itself goes on. */
  cutAfter(steps: number, target: string, then = () => {}) {
    this.planned.push({
      steps,
      act: () => {
        this.leave(target);
        then();
      },
    });
  }

  end() {
    for (const putBack of this.replaced) putBack();
    syncBuiltinESMExports();
  }

  private leave(target: string) {
    const names = new Map(this.onDisk);
    for (const change of this.late.slice(0, this.random.between(0, this.late.length))) change(names);
    const share = this.random.pick([0, 0.5, 1]);
    this.real.mkdirSync(target, { recursive: true });
    for (const [place, content] of names) {
      const copy = path.join(target, path.relative(this.folder, place));
      const late = content?.late.flatMap(sectorsOf).filter(() => this.random.chance(share));
      if (content) this.real.writeFileSync(copy, changed(content.bytes, late!));
      else this.real.mkdirSync(copy, { recursive: true });
    }
  }

  private step() {
    for (const cut of this.planned) {
      cut.steps -= 1;
      if (!cut.steps) cut.act();
    }
  }

  private name(change: (names: Names) => void) {
    change(this.names);
    this.late.push(change);
    this.step();
  }

  private write(content: Content | undefined, change: Change) {
    if (!content) return;
    content.late.push(change);
    this.step();
  }

  private sync(content: Content | undefined) {
    for (const change of this.late) change(this.onDisk);
    this.late = [];
    if (!content) return;
    content.bytes = changed(content.bytes, content.late);
    content.late = [];
  }

  private watch() {
    const { real } = this;
    const isInside = (place: unknown): place is string => String(place).startsWith(this.folder);
    const patched = {
      openSync: (place: string, ...rest: [any]) => {
        const handle = real.openSync(place, ...rest);
        if (isInside(place)) this.opened.set(handle, this.names.get(place));
        return handle;
      },
      closeSync: (handle: number) => {
        this.opened.delete(handle);
        real.closeSync(handle);
      },
      writeSync: (handle: number, bytes: Uint8Array, offset: number, length: number, at: number) => {
        const written = real.writeSync(handle, bytes, offset, length, at);
        const copy = Buffer.from(bytes.subarray(offset, offset + written));
        this.write(this.opened.get(handle), { at, bytes: copy });
        return written;
      },
      ftruncateSync: (handle: number, size: number) => {
        real.ftruncateSync(handle, size);
        this.write(this.opened.get(handle), { size });
      },
      truncateSync: (place: string, size: number) => {
        real.truncateSync(place, size);
        this.write(this.names.get(place), { size });
      },
      fsyncSync: (handle: number) => {
        real.fsyncSync(handle);
        if (this.opened.has(handle)) this.sync(this.opened.get(handle));
      },
      writeFileSync: (place: string, text: string, options?: any) => {
        real.writeFileSync(place, text, options);
        if (!isInside(place)) return;
        const content: Content = { bytes: Buffer.alloc(0), late: [] };
        this.name((names) => names.set(place, content));
        this.write(content, { at: 0, bytes: Buffer.from(text) });
      },
      mkdirSync: (place: string, options?: any) => {
        real.mkdirSync(place, options);
        if (isInside(place)) this.name((names) => names.set(place, undefined));
      },
      renameSync: (from: string, to: string) => {
        real.renameSync(from, to);
        if (!isInside(from)) return;
        const content = this.names.get(from);
        this.name((names) => names.delete(from) && names.set(to, content));
      },
      unlinkSync: (place: string) => {
        real.unlinkSync(place);
        if (isInside(place)) this.name((names) => names.delete(place));
      },
      rmdirSync: (place: string) => {
        real.rmdirSync(place);
        if (isInside(place)) this.name((names) => names.delete(place));
      },
    };
    this.replace(fs, patched);
    this.replace(fs.promises, {
      open: async (place: string, flags: string) => {
        const handle = fs.openSync(place, flags);
        return { sync: async () => fs.fsyncSync(handle), close: async () => fs.closeSync(handle) };
      },
      writeFile: async (place: string, text: string) => fs.writeFileSync(place, text),
      rm: async (place: string) => {
        const places = fs.existsSync(place) ? [place] : [];
        if (fs.statSync(place, { throwIfNoEntry: false })?.isDirectory())
          places.push(...fs.readdirSync(place, { recursive: true }).map((name) => path.join(place, String(name))));
        for (const each of places.sort().reverse())
          fs.statSync(each).isDirectory() ? fs.rmdirSync(each) : fs.unlinkSync(each);
      },
    });
  }

  private replace(all: object, some: object) {
    const before = Object.fromEntries(Object.keys(some).map((name) => [name, (all as any)[name]]));
    this.replaced.push(() => Object.assign(all, before));
    Object.assign(all, some);
    syncBuiltinESMExports();
  }
}
