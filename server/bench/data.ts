import type { Baby } from '@contract/babies';
import type { UserId } from '@contract/types';
import type { Db } from '../db/connection';

/** Of one baby, of families beside it, of posts. */
const MANY = 10_000;

/** A year of the baby: feeds, sleep, diapers and temperatures in turn. */
async function fillYear(db: Db, { id }: Baby, parent: UserId, now: Date) {
  await db.rows`
    delete from activities where baby_id = ${id} and type in ('feeding', 'sleep', 'diaper', 'temperature')`;
  await db.rows`update babies set dob = ${now}::timestamptz - interval '400 days' where id = ${id}`;
  await db.rows`
    insert into activities (id, baby_id, type, sub_type, start_at, end_at, data, created_by, created_at, updated_at)
    select 'record-' || n, ${id}, type, sub_type, at, at + minutes * interval '1 minute', data::jsonb, ${parent}, at, at
    from generate_series(1, ${MANY}::int) n
    join (values
      (0, 'feeding', 'bottle', 0, '{"feeding": {"feedType": "bottle", "bottle": {"type": "formula", "amount": 120, "amountUnit": "ml"}}}'),
      (1, 'sleep', '', 45, '{"sleep": {"duration": 2700, "timeTakenToSleep": 5, "place": ""}}'),
      (2, 'diaper', '', 0, '{"diaper": {"type": "wet", "color": "", "consistency": "", "texture": ""}}'),
      (3, 'temperature', '', 0, '{"temperature": {"temperature": 36.8, "unit": "c", "mode": "ear", "symptoms": []}}')
    ) kinds (turn, type, sub_type, minutes, data) on turn = n % 4,
    lateral (select ${now}::timestamptz - n * interval '52 minutes' as at) time`;
}

/** Three times a day for two years more, as the demonstration's plan has it. */
async function planDoses(db: Db, { id }: Baby, now: Date) {
  await db.rows`
    insert into activities (id, baby_id, type, status, start_at, end_at, data, created_by, created_at, updated_at)
    select 'dose-' || n, baby_id, type, status, at, at, data, created_by, created_at, updated_at
    from (select * from activities where baby_id = ${id} and type = 'medicine' and status = 'pending' limit 1) dose,
      generate_series(1, 2000) n, lateral (select ${now}::timestamptz + n * interval '8 hours' as at) time`;
}

/**
 * Each has a parent, a baby, some records, a medicine, milestones, vaccines, a doctor and a visit there, a document and
 * messages.
 */
async function fillFamilies(db: Db, { id: baby }: Baby, now: Date) {
  await db.rows`
    insert into users (email, email_verified, first_name, display_name, on_boarded, timezone, created_at)
    select 'parent-' || n || '@example.com', true, 'Parent', 'Parent ' || n, true, 'Asia/Kolkata', ${now}
    from generate_series(1, ${MANY}::int) n`;
  await db.rows`
    insert into babies (id, first_name, dob, gender, at_birth, created_at)
    select 'baby-' || id, 'Baby', ${now}::timestamptz - interval '200 days', 'female', '{}', ${now}
    from users where email like 'parent-%'`;
  await db.rows`
    insert into accesses (id, baby_id, user_id, type, relation, created_at)
    select 'access-' || id, 'baby-' || id, id, 'primary', 'mother', ${now} from users where email like 'parent-%'`;
  await db.rows`
    insert into activities (id, baby_id, type, start_at, end_at, data, created_by, created_at, updated_at)
    select 'diaper-' || id || '-' || n, 'baby-' || id, 'diaper', at, at, '{"diaper": {"type": "wet"}}', id, at, at
    from users, generate_series(1, 10) n, lateral (select ${now}::timestamptz - n * interval '3 hours' as at) time
    where email like 'parent-%'`;
  await db.rows`
    insert into appointments (id, baby_id, user_id, is_event, start_at, data, created_at, updated_at)
    select 'visit-' || id, 'baby-' || id, id, false, ${now}, jsonb_build_object('reasonForVisit', 'check_up', 'doctorId', 'doctor-' || id), ${now}, ${now}
    from users where email like 'parent-%'`;
  await db.rows`
    insert into records (id, kind, user_id, at, data, created_at, updated_at)
    select 'doctor-' || id, 'doctor', id, ${now}, '{"firstName": "Asha", "locations": []}', ${now}, ${now}
    from users where email like 'parent-%'`;
  await db.rows`
    insert into records (id, kind, baby_id, user_id, at, data, created_at, updated_at)
    select 'document-' || id, 'document', 'baby-' || id, id, ${now}, '{"type": "others", "title": "", "isPrivate": false}',
      ${now}, ${now}
    from users where email like 'parent-%'`;
  await db.rows`
    insert into records (id, kind, baby_id, user_id, at, data, created_at, updated_at)
    select 'plan-' || u.id, p.kind, 'baby-' || u.id, u.id, p.at, p.data, p.created_at, p.updated_at
    from users u, (select * from records where kind = 'medicine_plan' and baby_id = ${baby} order by id limit 1) p
    where email like 'parent-%'`;
  await db.rows`
    insert into activities (id, baby_id, type, sub_type, status, start_at, end_at, data, created_by, created_at, updated_at)
    select u.id || '-' || a.id, 'baby-' || u.id, type, sub_type, status, start_at, end_at,
      case when type = 'medicine' then jsonb_set(a.data, '{medicine,btMedicineId}', to_jsonb('plan-' || u.id)) else a.data end,
      u.id, a.created_at, a.updated_at
    from users u, (
      select *, row_number() over (partition by type order by start_at, id) as place from activities
      where baby_id = ${baby} and type in ('milestone', 'vaccination', 'medicine')) a
    where email like 'parent-%' and place <= 10`;
  await db.rows`
    insert into notifications (id, user_id, title, action, payload, at)
    select 'message-' || id || '-' || n, id, 'News', 'show_message_text', '{}', ${now}
    from users, generate_series(1, 5) n where email like 'parent-%'`;
}

/**
 * Everybody follows five others. Two thirds of the posts lie in groups that the parent has joined; each has another writer,
 * some comments and likes.
 */
async function fillCommunity(db: Db, parent: UserId, now: Date) {
  const other = (await db.row<{ id: UserId }>`select max(id) as id from users`)!.id;
  await db.rows`
    insert into community_follows (follower_id, following_id, followed_at)
    select id, ${other} - (id * n * n) % ${MANY}::int, ${now} from users, generate_series(1, 5) n
    where email like 'parent-%' on conflict do nothing`;
  await db.rows`
    insert into community_memberships (user_id, group_id, joined_at)
    select id, group_id, ${now} from users, unnest(array['newborns', 'toddlers']) as group_id
    where id = ${parent} or email like 'parent-%' on conflict do nothing`;
  await db.rows`
    insert into community_posts (id, author_id, group_id, is_anonymous, title, content, language, created_at, updated_at)
    select 'post-' || n, ${other} - n % ${MANY}::int, (array['newborns', 'toddlers', 'fathers'])[n % 3 + 1], false, 'Post ' || n,
      repeat('Nobody sleeps here. ', 20), 'en', at, at
    from generate_series(1, ${MANY}::int) n, lateral (select ${now}::timestamptz - n * interval '1 minute' as at) time`;
  await db.rows`
    insert into community_comments (id, post_id, author_id, face, content, created_at, updated_at)
    select 'comment-' || n, 'post-' || (n % ${MANY}::int + 1), writer, writer, 'So do we.', ${now}, ${now}
    from generate_series(1, ${5 * MANY}::int) n, lateral (select ${other} - (n * 7) % ${MANY}::int as writer) somebody`;
  await db.rows`
    insert into community_reactions (user_id, post_id, reaction)
    select ${other}, id, 'like' from community_posts on conflict do nothing`;
  await db.rows`
    insert into community_reactions (user_id, comment_id, reaction)
    select ${other}, 'comment-' || n, 'like' from generate_series(1, ${MANY}::int) n`;
}

/** Beside the demonstration's family: a year of this baby, and ten thousand other families. */
export async function fillDatabase(db: Db, baby: Baby, parent: UserId, now: Date) {
  await fillYear(db, baby, parent, now);
  await planDoses(db, baby, now);
  await fillFamilies(db, baby, now);
  await fillCommunity(db, parent, now);
  await db.rows`vacuum analyze`; // as every database does by itself after some minutes
}
