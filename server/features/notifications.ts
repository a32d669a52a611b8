import { PUSH_ACTION } from '@contract/codes';
import { inboxQuery, toggleReadQuery } from '@contract/notifications';
import type { Id, Notification, UserId } from '@contract/types';
import { pushIn, type StoredPush } from '../events';
import type { Feature } from '../feature';
import type { Language } from '../refusals';
import type { Services } from '../services';
import { fillInbox } from './notificationsDemo';

const PAGE_SIZE = 20;

type Row = Omit<Notification, 'date' | 'dateTime' | keyof StoredPush> & StoredPush & { at: Date };

/** Popups are never listed but come with the first page, until the app deletes them. */
async function inboxOf({ db }: Services, userId: UserId, page: number, language: Language) {
  const rows = await db.rows<Row>`
    select * from (
      (select * from notifications where user_id = ${userId} and action <> ${PUSH_ACTION.TRIGGER_POPUP}
        order by at desc, id limit ${PAGE_SIZE} offset ${(page - 1) * PAGE_SIZE})
      union all
      (select * from notifications where user_id = ${userId} and action = ${PUSH_ACTION.TRIGGER_POPUP}
        and ${page}::int = 1)
    ) inbox order by at desc, id`;
  return rows.map((row): Notification => {
    const { at, body, ...notification } = pushIn(language, row);
    return { ...notification, ...(body && { body }), date: at.toISOString(), dateTime: at.toISOString() };
  });
}

export const notifications: Feature = {
  demo: fillInbox,

  routes(api, services) {
    const { db } = services;

    api.get('/notification', { who: 'user', query: inboxQuery }, async ({ user, query, language }) => {
      const unread = await db.row<{ count: number }>`
        select count(*)::int as count from notifications
        where user_id = ${user.id} and not is_read and action <> ${PUSH_ACTION.TRIGGER_POPUP}`;
      return { results: await inboxOf(services, user.id, query.page ?? 1, language), unReadCount: unread!.count };
    });

    api.get('/notification/toggle-read', { who: 'user', query: toggleReadQuery }, async ({ user, query }) => {
      await db.rows`
        update notifications set is_read = ${query.markRead}
        where user_id = ${user.id} and id = coalesce(${query.notificationId}, id)`;
    });

    api.delete(
      '/notification/:notificationId',
      {
        who: 'user',
        record: ({ params }) => db.row<{ id: Id; creators: UserId[] }>`
          select id, array[user_id] as creators from notifications where id = ${params.notificationId}`,
      },
      async ({ record }) => {
        await db.rows`delete from notifications where id = ${record.id}`;
      },
    );
  },
};
