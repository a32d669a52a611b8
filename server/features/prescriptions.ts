import type { Id, Plan } from '@contract/types';
import type { Stored } from '../db/records';
import type { Services } from '../services';

/** The kind under which health documents are stored. */
export const DOCUMENT = 'document';

/** Health documents that medicines and visits refer to. */
export async function prescriptionsOf({ db, files }: Services, ids: Id[]) {
  const found = new Map<Id, NonNullable<Plan['prescription']>>();
  if (!ids.length) return found;
  const attachments = await files.of(ids);
  const documents = await db.rows<Stored<{ title: string }>>`
    select * from records where kind = ${DOCUMENT} and id = any(${ids}::text[])`;
  for (const { id, data, createdAt } of documents) {
    const [attachment] = attachments.get(id) ?? [];
    if (attachment) found.set(id, { id, title: data.title, createdDate: createdAt.toISOString(), attachment });
  }
  return found;
}
