import { upload } from '@contract/common';
import type { StorageUsage } from '@contract/types';
import type { Feature } from '../feature';
import { LIMITS } from '../limits';
import { refuse } from '../refusals';

export const filesFeature: Feature = {
  routes(api, { db, files }) {
    api.post('/attachment/upload', { who: 'user', limit: LIMITS.uploads, atomic: false }, async ({ user, request }) => {
      const part = request.isMultipart() ? await request.file() : undefined;
      if (!part) throw refuse(400);
      return files.receive(part, user.id);
    });

    api.post('/attachment', { who: 'user', body: upload }, ({ user, body }) => files.register(user.id, body));

    api.get(
      '/patient-tracking/app-api/:patientId/storage-usage',
      { who: 'member' },
      ({ access }) => db.rows<StorageUsage>`
        select u.source as source_type, f.type as file_type, sum(f.size)::int8 as file_size
        from file_uses u join files f on f.id = u.file_id
        where u.baby_id = ${access.babyId} and u.source is not null group by u.source, f.type order by 1, 2`,
    );
  },
};
