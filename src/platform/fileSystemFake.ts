/** The files of a phone, which refuses as both kinds do: nothing is overwritten, deleted or put anywhere by chance. */
const files = new Map<string, string>();
const times = new Map<string, number>();
const folders = new Set(['file:///documents', 'file:///cache', 'file:///picked']);

const join = (parts: (string | Place)[]) => parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
const folderOf = (uri: string) => uri.slice(0, uri.lastIndexOf('/'));

function claim(uri: string, isFree = !files.has(uri)) {
  if (!folders.has(folderOf(uri))) throw new Error(`There is no folder for ${uri}`);
  if (!isFree) throw new Error(`${uri} exists already`);
}

class Place {
  uri: string;
  constructor(...parts: (string | Place)[]) {
    this.uri = join(parts);
  }
}

export class Directory extends Place {
  get exists() {
    return folders.has(this.uri);
  }
  create({ idempotent = false, intermediates = false } = {}) {
    if (this.exists && !idempotent) throw new Error(`${this.uri} exists already`);
    if (!intermediates) claim(this.uri);
    folders.add(this.uri);
  }
  list() {
    if (!this.exists) throw new Error(`${this.uri} does not exist`);
    return [...files.keys()].filter((uri) => folderOf(uri) === this.uri).map((uri) => new File(uri));
  }
  delete() {
    if (!folders.delete(this.uri)) throw new Error(`${this.uri} does not exist`);
    for (const uri of files.keys()) if (uri.startsWith(`${this.uri}/`)) files.delete(uri);
  }
}

export class File extends Place {
  static async downloadFileAsync(url: string, to: File, { idempotent = false } = {}) {
    claim(to.uri, idempotent || !to.exists);
    files.set(to.uri, url);
    return to;
  }
  get exists() {
    return files.has(this.uri);
  }
  get size() {
    return this.text().length;
  }
  get modificationTime() {
    return times.get(this.uri) ?? null;
  }
  get contentUri() {
    return this.uri.replace('file:', 'content:');
  }
  get type() {
    return this.uri.endsWith('.pdf') ? 'application/pdf' : '';
  }
  text() {
    const content = files.get(this.uri);
    if (content === undefined) throw new Error(`${this.uri} does not exist`);
    return content;
  }
  write(content: string, { encoding = 'utf8' } = {}) {
    claim(this.uri, true);
    times.set(this.uri, Date.now());
    files.set(this.uri, encoding === 'base64' ? atob(content) : content);
  }
  delete() {
    if (!files.delete(this.uri)) throw new Error(`${this.uri} does not exist`);
  }
  async copy(to: File) {
    const content = this.text();
    claim(to.uri);
    files.set(to.uri, content);
  }
  async move(to: File) {
    await this.copy(to);
    this.delete();
    this.uri = to.uri;
  }
}

export const Paths = { document: new Directory('file:///documents'), cache: new Directory('file:///cache') };
