import { deleteUserBody, timezoneQuery } from '@contract/account';
import { ERROR_CODE } from '@contract/codes';
import type { Id, User, UserId } from '@contract/types';
import { DONE, openAccesses } from '../api';
import type { Feature } from '../feature';
import type { Words } from '../mails';
import { refuse, type Text } from '../refusals';
import type { Services } from '../services';
import { forgetPictures } from '../sessions';
import { deleteBaby } from './babies';

const ACCOUNT_DELETED: Words = {
  subject: ['Your Wrenfold account is deleted', 'आपका Wrenfold अकाउंट हटा दिया गया है'],
  text: [
    'Your account and the records that belonged to you alone are deleted. We wish you and your family all the best.',
    'आपका अकाउंट हटा दिया गया है, और वे रिकॉर्ड भी जो सिर्फ़ आपके थे। आपको और आपके परिवार को ढेर सारा प्यार।',
  ],
};
const UNKNOWN_ZONE: Text = ["We don't know this time zone.", 'यह टाइम ज़ोन हमें नहीं मिला।'];

/** The owner name under which a user's profile photo is kept. */
export const userFiles = (userId: UserId): Id => `user:${userId}`;

export function isTimezone(name: string) {
  try {
    new Intl.DateTimeFormat('en', { timeZone: name });
    return true;
  } catch {
    return false;
  }
}

export const knownZone = (timezone?: string) => (timezone && isTimezone(timezone) ? timezone : undefined);

/** Without the fields that have no value. */
const present = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null && value !== undefined)) as T;

export async function userRecord({ db, files }: Services, id: UserId): Promise<User> {
  const row = (await db.row`
    select id, first_name, last_name, display_name, email, email_verified, alternate_email, on_boarded, role,
      password_change_required, timezone, google_id, apple_id, gender, to_char(dob, 'YYYY-MM-DD') as dob,
      phone_number, bio, relation, home_address, billing_address, default_units
    from users where id = ${id}`)!;
  const photo = (await files.of([userFiles(id)])).get(userFiles(id))?.[0];
  return present({ ...row, profileImage: photo ?? {} }) as unknown as User;
}

async function deleteAccount(services: Services, userId: UserId) {
  const { db, files, settings } = services;
  const babies = await db.rows<{ babyId: Id }>`
    select baby_id from accesses where user_id = ${userId} and type = 'primary'`;
  await db.rows`delete from accesses where user_id = ${userId}`;
  for (const { babyId } of babies) {
    const heir = await db.row`
      update accesses set type = 'primary' where id = (
        select id from ${openAccesses} a
        where baby_id = ${babyId} and type = 'guardian' order by created_at, id limit 1)
      returning id`;
    if (!heir) await deleteBaby(services, babyId, userId);
  }
  // The other parent still finds the doctor of a visit. Private documents were there for nobody else.
  const own = await db.rows<{ id: Id }>`
    delete from records r where user_id = ${userId} and (baby_id is null or (data -> 'isPrivate')::boolean)
      and not exists (select 1 from appointments where data ->> 'doctorId' = r.id) returning id`;
  await files.free([userFiles(userId), ...own.map(({ id }) => id)]);
  for (const feature of services.features) await feature.accountDeleted?.(services, userId);
  await db.rows`delete from notifications where user_id = ${userId}`;
  await db.rows`delete from assistant_questions where user_id = ${userId}`;
  await db.rows`update devices set user_id = null, push_token = null where user_id = ${userId}`;
  await db.rows`delete from password_resets where user_id = ${userId}`;
  // The last access token lives on for its hour, to learn that the account is gone.
  await db.rows`
    delete from tokens where kind = 'refresh' and session_id in (select id from sessions where user_id = ${userId})`;
  await db.rows`
    update users set deleted_at = ${settings.now()}, email = null, email_verified = false, alternate_email = null,
      password_hash = null, google_id = null, apple_id = null, first_name = '', last_name = '',
      display_name = '', gender = null, dob = null, phone_number = null, bio = null, relation = null,
      timezone = null, home_address = null, billing_address = null, default_units = '[]'
    where id = ${userId}`;
}

export const users: Feature = {
  routes(api, services) {
    const { db, mails } = services;

    api.on('GET /user/me', { who: 'user', whenDeleted: ERROR_CODE.USER_NOT_FOUND }, ({ user }) =>
      userRecord(services, user.id),
    );

    api.on('PUT /user/{userId}/timezone?', { who: 'user', data: timezoneQuery }, async ({ user, data }) => {
      if (!isTimezone(data.timezone)) throw refuse(400, UNKNOWN_ZONE);
      await db.rows`update users set timezone = ${data.timezone} where id = ${user.id}`;
      for (const feature of services.features) await feature.zoneChanged?.(services, user.id, data.timezone);
      await services.events.tellUser(user.id, user.sessionId);
      return userRecord(services, user.id);
    });

    api.on('DELETE /user', { who: 'user', data: deleteUserBody }, async ({ user, say, reply }) => {
      await deleteAccount(services, user.id);
      forgetPictures(reply);
      await db.afterCommit(() => mails.tell(user.email, ACCOUNT_DELETED, say));
      return DONE;
    });
  },
};
