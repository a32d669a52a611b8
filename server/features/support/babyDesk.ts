import type { Baby, Measures } from '@contract/babies';
import { ACCESS_TYPE, type AccessType } from '@contract/codes';
import { day } from '@contract/common';
import type { Id } from '@contract/types';
import { DeskError } from '../../desk/desk';
import type { Feature } from '../../feature';
import { at, dayOf, timeOf } from '../../foundation/time';
import type { Account } from '../../http/api';
import { openAccesses } from '../../identity/people';
import type { Services } from '../../services';
import { NOT_BORN_YET, tellFeatures } from '../babies/babies';

type Born = Pick<Baby, 'id' | 'gender'> & { dob: Date; birthZone: string; atBirth: Measures; accessId: Id };

const MAIN_PARENT = { called: 'main parent', types: [ACCESS_TYPE.PRIMARY] as AccessType[] };
/** Whoever the app sends to the support with a date of birth. */
const PARENT = { called: 'parent', types: [ACCESS_TYPE.PRIMARY, ACCESS_TYPE.GUARDIAN] as AccessType[] };

async function find({ db }: Services, role: typeof PARENT, email = '', name = '') {
  const parent = await db.row<Pick<Account, 'id'>>`select id from users where lower(email) = lower(${email})`;
  const babies = await db.rows<Born>`
    select b.id, b.gender, b.dob, b.birth_zone, b.at_birth, a.id as access_id
    from babies b join ${openAccesses} a on a.baby_id = b.id
    where a.user_id = ${parent?.id} and a.type = any(${role.types}::text[]) and lower(b.first_name) = lower(${name})`;
  const [baby, another] = babies;
  if (!parent || !baby) throw new DeskError(`${email} is no ${role.called} of a baby called ${name}.`);
  if (another) throw new DeskError(`${email} has two babies called ${name}.`);
  return { parent, baby };
}

/** What parents can't change about a baby, and ask the support for. */
export const babyDesk: Feature = {
  desk: {
    commands: {
      /** Parents move a birth by a day at most: much hangs on it, from vaccinations to growth curves. */
      birth: {
        takes: 'PARENT BABY DATE',
        does: 'changes a date of birth: birth ana@example.org Mia 2026-01-05',
        async run(services, email, name, date) {
          const { db, settings } = services;
          const { parent, baby } = await find(services, PARENT, email, name);
          const given = day.safeParse(date);
          if (!given.success) throw new DeskError('A date looks like 2026-01-05.');
          const dob = at(given.data, timeOf(baby.dob, baby.birthZone), baby.birthZone);
          if (dob > settings.now()) throw new DeskError(NOT_BORN_YET[0]);
          await db.rows`update babies set dob = ${dob} where id = ${baby.id}`;
          const changed = { ...baby, dob: dob.toISOString(), atBirthGrowthDetails: baby.atBirth };
          await tellFeatures(services, 'birthChanged', changed, parent);
          return `${name} was born on ${given.data}, not on ${dayOf(baby.dob, baby.birthZone)}.`;
        },
      },
      parent: {
        takes: 'PARENT BABY NEXT',
        does: 'makes somebody else the main parent: parent ana@example.org Mia ben@example.org',
        async run(services, email, name, nextEmail) {
          const { db, events } = services;
          const { baby } = await find(services, MAIN_PARENT, email, name);
          const next = await db.row<{ id: Id }>`
            select a.id from ${openAccesses} a join users u on u.id = a.user_id
            where a.baby_id = ${baby.id} and a.id <> ${baby.accessId} and lower(u.email) = lower(${nextEmail})`;
          if (!next) throw new DeskError(`${nextEmail} doesn't care for ${name} so far.`);
          // There is one at a time.
          await db.rows`update accesses set type = ${ACCESS_TYPE.GUARDIAN} where id = ${baby.accessId}`;
          await db.rows`update accesses set type = ${ACCESS_TYPE.PRIMARY} where id = ${next.id}`;
          await events.tellFamily(baby.id);
          return `${nextEmail} is the main parent of ${name} now, and ${email} a guardian.`;
        },
      },
    },
  },
};
