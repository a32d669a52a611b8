import { nameChoice, nameSearch } from '@contract/babyNames';
import { allLookups, nameBySlug, nameFrom, searchNames } from '../../content/names';
import type { Feature } from '../../feature';
import { pageOf } from '../../foundation/lists';
import { refuse } from '../../foundation/refusals';

/** Names for a baby, and those that each user likes. */
export const babyNames: Feature = {
  routes(api, { db, settings }) {
    const known = (slug: string) => {
      const name = nameBySlug(slug);
      if (!name) throw refuse(404);
      return name;
    };

    api.on('POST /baby-name/search', { who: 'user', data: nameSearch, reads: true }, ({ data }) => {
      const { page = 1, size = 10, ...search } = data;
      const { results, pagination } = pageOf(searchNames(search), { page, size });
      return { results: results.map(nameFrom), pagination };
    });

    api.on('GET /baby-name/metaInfo', { who: 'user' }, () => allLookups());

    api.on('GET /baby-name/favourite', { who: 'user' }, async ({ user }) => {
      const rows = await db.rows<{ name: string }>`
        select name from name_favourites where user_id = ${user.id} order by marked_at, name`;
      return { results: rows.flatMap(({ name }) => nameBySlug(name) ?? []).map(nameFrom) };
    });

    api.on('POST /baby-name/favourite', { who: 'user', data: nameChoice }, async ({ user, data }) => {
      const name = known(data.babyName);
      await db.rows`
        insert into name_favourites (user_id, name, marked_at) values (${user.id}, ${name.slug}, ${settings.now()})
        on conflict do nothing`;
      return nameFrom(name);
    });

    api.on('DELETE /baby-name/favourite', { who: 'user', data: nameChoice }, async ({ user, data }) => {
      const name = known(data.babyName);
      await db.rows`delete from name_favourites where user_id = ${user.id} and name = ${name.slug}`;
      return nameFrom(name);
    });

    api.on('GET /baby-name/{slug}', { who: 'user' }, ({ params }) => ({ babyName: nameFrom(known(params.slug)) }));
  },

  accountDeleted: ({ db }, userId) => db.rows`delete from name_favourites where user_id = ${userId}`,

  async demo({ services, people }) {
    const now = services.settings.now().getTime();
    for (const [place, name] of ['aarav', 'mira', 'kiara'].entries()) {
      await services.db.rows`
        insert into name_favourites (user_id, name, marked_at)
        values (${people.ana.id}, ${name}, ${new Date(now - (3 - place) * 60_000)})`;
    }
  },
};
