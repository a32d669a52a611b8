import type { StorageSource } from '@contract/codes';
import { upload } from '@contract/common';
import type { StorageUsage } from '@contract/files';
import type { Feature } from '../../feature';
import { fileSeenBy } from '../../files/closedFiles';
import { MAX_VIDEO, usesSeenBy } from '../../files/files';
import { filePart } from '../../files/multipart';
import { MB } from '../../foundation/bounds';
import { refuse, type Text } from '../../foundation/refusals';
import { DAY_MS } from '../../foundation/time';
import { LIMITS, siteOf } from '../../http/limits';

const PROVE_ADDRESS: Text = [
  'Please confirm your e-mail address first. Then you can add pictures and files.',
  'पहले अपना ईमेल पता कन्फ़र्म करें। उसके बाद फ़ोटो और फ़ाइलें जोड़ी जा सकेंगी।',
];

/** An account, for so long. */
const NEW = 7 * DAY_MS;

export const filesFeature: Feature = {
  routes(api, services) {
    const { db, files, limits, settings } = services;
    api.on(
      'POST /attachment/upload',
      { who: 'user', limit: LIMITS.uploads, atomic: false, receives: true },
      async ({ user, request, sender }) => {
        // Accounts without an address are as many as anybody likes, and files are large.
        if (!user.emailVerified) throw refuse(403, PROVE_ADDRESS);
        const size = Number(request.headers['content-length'] ?? MAX_VIDEO);
        const megabytes = Math.ceil(Math.min(size, MAX_VIDEO) / MB);
        const since = new Date(settings.now().getTime() - NEW);
        const isNew = await db.row`select 1 from users where id = ${user.id} and created_at > ${since}`;
        const giveBack = await limits.takeAll([
          [LIMITS.megabytes, user.id, megabytes],
          ...(isNew ? [[LIMITS.megabytesOfNew, siteOf(sender), megabytes] as const] : []),
        ]);
        try {
          return await files.receive(await filePart(request), user.id);
        } catch (error) {
          await giveBack(); // a bad connection breaks off a film again and again, and nothing of it is kept
          throw error;
        }
      },
    );

    api.on('POST /attachment', { who: 'user', data: upload }, ({ user, data }) => files.register(user.id, data));

    api.on('GET /attachment/download/{attachmentId}', { who: 'user' }, async ({ user, params }) => {
      const file = await fileSeenBy(services, user.id, Number(params.attachmentId));
      if (!file) throw refuse(404);
      return files.address(files.pathOf(file, file.filename));
    });

    api.on('GET /patient-tracking/app-api/{patientId}/storage-usage', { who: 'member' }, async ({ user, access }) => {
      const usage = await db.rows<{ source: StorageSource; type: string; size: number }>`
        select u.source, f.type, sum(f.size)::int8 as size from file_uses u join files f on f.id = u.file_id
        where u.baby_id = ${access.babyId} and u.source is not null and ${usesSeenBy(user.id)} group by u.source, f.type order by 1, 2`;
      return usage.map(
        ({ source, type, size }): StorageUsage => ({ source_type: source, file_type: type, file_size: size }),
      );
    });
  },
};
