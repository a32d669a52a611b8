import type { Id } from '@contract/types';
import { DAY_MS } from '../foundation/time';
import { hashToken } from '../identity/secrets';
import type { Services } from '../services';

/** Something new, as a form sends it. */
type Sent = {
  /** Who sends what kind of thing about what: the same id with anything else here is another thing. */
  of: unknown[];
  draftId?: Id | null;
  content: unknown;
};
/** What an earlier try of the same form has stored, and whether the form still says the same. */
export type Before = { id: Id; isSame: boolean };
type Row = { recordId: Id | null; content: string | null };

const hash = (value: unknown) => hashToken(JSON.stringify(value));
const keyOf = ({ of, draftId }: Sent) => hash([...of, draftId]);
const beforeFrom = ({ recordId, content }: Row, sent: Sent): Before | undefined =>
  recordId ? { id: recordId, isSame: content === hash(sent.content) } : undefined;

export async function findBefore({ db }: Services, sent: Sent) {
  if (!sent.draftId) return undefined;
  const row = await db.row<Row>`select record_id, content from drafts where key = ${keyOf(sent)}`;
  return row && beforeFrom(row, sent);
}

/**
 * Stores what a form sends once, however often it comes: `store` puts the newest in the place of what is there. Whoever
 * sends the same at the same moment waits until the transaction has ended.
 */
export async function storedOnce<Stored extends { id: Id }>(
  { db, settings }: Services,
  sent: Sent,
  store: (before?: Before) => Promise<Stored>,
): Promise<Stored> {
  if (!sent.draftId) return store();
  const key = keyOf(sent);
  const row = (await db.row<Row>`
    insert into drafts (key, sent_at) values (${key}, ${settings.now()})
    on conflict (key) do update set sent_at = excluded.sent_at returning record_id, content`)!;
  const stored = await store(beforeFrom(row, sent));
  await db.rows`update drafts set record_id = ${stored.id}, content = ${hash(sent.content)} where key = ${key}`;
  return stored;
}

/** No phone tries longer to send something. */
const KEPT = 365 * DAY_MS;

export async function sweepDrafts({ db, settings }: Services) {
  await db.rows`delete from drafts where sent_at < ${new Date(settings.now().getTime() - KEPT)}`;
}
