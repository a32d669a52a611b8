import { ACTIVITY_TYPE } from '@contract/codes';
import { scheduleQuery } from '@contract/medicines';
import type { Dose, HomeDetails, Id } from '@contract/types';
import { sql } from '../db/connection';
import type { Feature } from '../feature';
import type { Services } from '../services';
import { addDays, at, dayOf } from '../time';
import { activitiesWhere } from './activitiesRecords';
import type { Scope } from './activitiesSearch';
import { addPlans, PLAN, planAgain } from './medicinePlans';
import { addMedicines } from './medicinesDemo';

/** What is due or was answered between two moments, in the order of the clock. */
async function dosesBetween(services: Services, babyId: Id, from: Date | string, to: Date | string): Promise<Dose[]> {
  const doses = await activitiesWhere(
    services,
    sql`baby_id = ${babyId} and type = ${ACTIVITY_TYPE.MEDICINE} and start_at between ${from} and ${to}`,
  );
  return doses.toReversed() as Dose[];
}

async function medicinesOfToday(services: Services, { babyId, zone }: Scope): Promise<Partial<HomeDetails>> {
  const { db, settings } = services;
  const today = dayOf(settings.now(), zone);
  const midnight = at(addDays(today, 1), '00:00', zone);
  const results = await dosesBetween(services, babyId, at(today, '00:00', zone), new Date(midnight.getTime() - 1));
  const plans = await db.row<{ count: number }>`
    select count(*)::int as count from records
    where kind = ${PLAN} and baby_id = ${babyId} and (data -> 'active')::boolean`;
  const { count } = plans!;
  return {
    medicinesData: { results, totalCount: results.length, medicinesTotalCount: count, medicinesExists: count > 0 },
  };
}

export const medicines: Feature = {
  demo: addMedicines,
  home: medicinesOfToday,
  logs: { [ACTIVITY_TYPE.MEDICINE]: { complete: addPlans, deleted: planAgain } },

  routes(api, services) {
    api.on(
      'GET /patient-tracking/btmedicine/{patientId}/medicine-schedule',
      { who: 'member', data: scheduleQuery },
      async ({ access, data }) => {
        const results = await dosesBetween(services, access.babyId, data.startDate, data.endDate);
        return { results, totalCount: results.length };
      },
    );
  },
};
