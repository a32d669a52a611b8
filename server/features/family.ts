import { CONTACT_TYPE, type ContactType, HEALTH_INFO_TYPE } from '@contract/codes';
import { type ContactEntry, contactBody, type HealthEntry, healthInfoBody, healthInfoChange } from '@contract/family';
import type { Id } from '@contract/types';
import type { ZodType } from 'zod';
import type { Api, Raw } from '../api';
import { sql } from '../db/connection';
import { recordsOf, type Stored } from '../db/records';
import type { Feature } from '../feature';
import { refuse, type Text } from '../refusals';
import type { Services } from '../services';
import { emergencyCards } from './familyDemo';

const CONDITION_REPEATED: Text = ['This condition is already in the list.', 'यह बीमारी सूची में पहले से है।'];
/** A child can have two mothers. */
const MAY_REPEAT: ContactType[] = [CONTACT_TYPE.FATHER, CONTACT_TYPE.MOTHER, CONTACT_TYPE.GUARDIAN];

const CONTACTS = 'contact';
const HEALTH_INFO = 'health_info';

type BabyList<Entry, Change> = {
  path: string;
  kind: string;
  body: ZodType<Entry>;
  change: ZodType<Change>;
  /** Refuses an entry that says the same as one of the others. */
  check(entry: Entry, others: Entry[]): void;
};

/** A list about a baby that everybody with access reads and its managers keep. */
function serveList<Entry extends object, Change extends Partial<Entry>>(
  api: Api,
  services: Services,
  { path, kind, body, change, check }: BabyList<Entry, Change>,
) {
  const records = recordsOf<Entry>(services, kind);
  const listOf = (babyId: Id) => records.all(sql`baby_id = ${babyId}`);
  const entriesOf = async (babyId: Id, except?: Id) =>
    (await listOf(babyId)).filter(({ id }) => id !== except).map(({ data }) => data);
  const entryFrom = ({ id, data }: Stored<Entry>) => ({ id, ...data });
  const record = async ({ params }: Raw) => (await listOf(params.patientId!)).find(({ id }) => id === params.recordId);

  api.get(`${path}/:patientId`, { who: 'member' }, async ({ access }) => (await listOf(access.babyId)).map(entryFrom));

  api.post(`${path}/:patientId`, { who: 'manager', body }, async ({ user, access: { babyId }, body: entry }) => {
    check(entry, await entriesOf(babyId));
    return entryFrom(await records.add({ userId: user.id, babyId }, entry));
  });

  api.put(
    `${path}/:patientId/:recordId`,
    { who: 'manager', record, body: change },
    async ({ access, record: { id, data }, body: changes }) => {
      check({ ...data, ...changes }, await entriesOf(access.babyId, id));
      return entryFrom(await records.change(id, changes));
    },
  );

  api.delete(`${path}/:patientId/:recordId`, { who: 'manager', record }, ({ record: { id } }) => records.remove(id));
}

/** Whom to call and what to know about a baby. */
export const family: Feature = {
  async demo(family) {
    const { services, ago } = family;
    const contactRecords = recordsOf<ContactEntry>(services, CONTACTS);
    const healthRecords = recordsOf<HealthEntry>(services, HEALTH_INFO);
    for (const { owner, contacts, healthInfo } of emergencyCards(family)) {
      // Each has a day of its own, by which the lists are ordered.
      for (const [day, entry] of contacts.entries()) await contactRecords.add(owner, entry, ago(30 - day, '20:00'));
      for (const [day, entry] of healthInfo.entries()) await healthRecords.add(owner, entry, ago(30 - day, '20:30'));
    }
  },

  routes(api, services) {
    serveList(api, services, {
      path: '/patient-tracking/patient/contact-info',
      kind: CONTACTS,
      body: contactBody,
      change: contactBody,
      check({ type, subType }, others) {
        const isRepeated = others.some((other) => other.type === type && other.subType === subType);
        if (isRepeated && !MAY_REPEAT.includes(type)) throw refuse(409);
      },
    });

    serveList<HealthEntry, Pick<HealthEntry, 'description'>>(api, services, {
      path: '/patient-tracking/patient/health-info',
      kind: HEALTH_INFO,
      body: healthInfoBody,
      change: healthInfoChange,
      check({ type, subType, name }, others) {
        const isRepeated = others.some(
          (other) => other.type === type && other.subType === subType && other.name === name,
        );
        // The screen of allergies has its own words for it.
        if (isRepeated) throw refuse(409, type === HEALTH_INFO_TYPE.ALLERGY ? undefined : CONDITION_REPEATED);
      },
    });
  },
};
