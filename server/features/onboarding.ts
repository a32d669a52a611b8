import { onBoardedBody } from '@contract/onboarding';
import type { Feature } from '../feature';

/** The first run is made of the calls of many areas; only its end is its own. */
export const onboarding: Feature = {
  routes(api, { db }) {
    api.post('/user/markOnBoarded', { who: 'user', body: onBoardedBody }, async ({ user }) => {
      await db.rows`update users set on_boarded = true where id = ${user.id}`;
    });
  },
};
