import { randomUUID } from 'node:crypto';
import type { Day, Id } from '@contract/types';
import { type Desk, DeskError, inLine, quote } from '../../desk/desk';
import type { Services } from '../../services';

type Farewell = { id: Id; day: Day; reason: string };

/** The newest of them. */
const MOST = 100;

/** Why somebody has deleted their account. Who it was and the hour, by which they could be found, are not kept. */
export async function keepFarewell({ db, settings }: Services, reason: string) {
  const day = settings.now().toISOString().slice(0, 10);
  await db.rows`insert into farewells (id, day, reason) values (${randomUUID()}, ${day}, ${reason})`;
  await db.rows`
    delete from farewells where id not in (select id from farewells order by day desc, id limit ${MOST})`;
}

async function find({ db }: Services, id = '') {
  const [found, another] = await db.rows<Farewell>`
    select id, day::text, reason from farewells where starts_with(id, ${id})`;
  if (!found || another) throw new DeskError(`${found ? 'More than one' : 'No'} farewell begins with "${id}".`);
  return found;
}

export const farewellDesk: Desk = {
  async waiting({ db }) {
    const farewells = await db.rows<Farewell>`select id, day::text, reason from farewells order by day, id`;
    return farewells.map(({ id, day, reason }) => ({
      since: new Date(day),
      text: `farewell ${id.slice(0, 8)}  why an account was deleted: "${inLine(reason).slice(0, 60)}"`,
    }));
  },

  commands: {
    farewell: {
      takes: 'FAREWELL',
      does: 'shows why somebody has deleted their account',
      async run(services, id) {
        const { day, reason } = await find(services, id);
        return `${day}\n${quote(reason)}`;
      },
    },
    forget: {
      takes: 'FAREWELL',
      does: 'deletes what they wrote',
      async run(services, id) {
        const { id: whole } = await find(services, id);
        await services.db.rows`delete from farewells where id = ${whole}`;
        return 'It is gone.';
      },
    },
  },
};
