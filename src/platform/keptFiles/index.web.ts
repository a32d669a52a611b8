import { contentOf } from '@/platform/content';
import type { KeptFiles } from './types';

const STORE = 'files';

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const opening = indexedDB.open('unsent', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    opening.onsuccess = () => resolve(opening.result);
    opening.onerror = () => reject(opening.error);
  });

async function inStore<Result>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<Result>) {
  const database = await openDatabase();
  const transaction = database.transaction(STORE, mode);
  const request = work(transaction.objectStore(STORE));
  return new Promise<Result>((resolve, reject) => {
    // Not before: a full device takes back what the request was told is stored.
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  }).finally(() => database.close());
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
