import { contentOf } from '@/platform/content';
import type { KeptFiles } from './types';

const STORE = 'files';

const done = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function inStore<Result>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<Result>) {
  const opening = indexedDB.open('unsent', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  const database = await done(opening);
  try {
    return await done(work(database.transaction(STORE, mode).objectStore(STORE)));
  } finally {
    database.close();
  }
}

export const keptFiles: KeptFiles = {
  async keep(name, uri) {
    const content = await contentOf(uri);
    await inStore('readwrite', (store) => store.put(content, name));
  },
  async find(name) {
    const content: Blob | undefined = await inStore('readonly', (store) => store.get(name));
    return content && URL.createObjectURL(content);
  },
  async drop(names) {
    for (const name of names) await inStore('readwrite', (store) => store.delete(name));
  },
  async dropAll() {
    await inStore('readwrite', (store) => store.clear());
  },
};
