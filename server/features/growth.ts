import { randomUUID } from 'node:crypto';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { Growth, Id, Measures } from '@contract/types';
import type { Account } from '../api';
import { json } from '../db/connection';
import type { Feature, NewBaby } from '../feature';
import type { Services } from '../services';

const isMeasured = ({ height, weight, headCircumference }: Measures) =>
  [height, weight, headCircumference].some((value) => Number(value) > 0);

type Newest = { babyId: Id; height?: Growth; weight?: Growth; head?: Growth; startDate: Date };

/** The newest value of each measure, by baby. */
export async function newestGrowth({ db }: Services, babyIds: Id[]): Promise<Map<Id, Partial<Measures>>> {
  const rows = await db.rows<Newest>`
    select baby_id, max(start_at) as start_date,
      (array_agg(data -> 'growth' order by start_at desc, id)
        filter (where (data #>> '{growth,height}')::float8 > 0))[1] as height,
      (array_agg(data -> 'growth' order by start_at desc, id)
        filter (where (data #>> '{growth,weight}')::float8 > 0))[1] as weight,
      (array_agg(data -> 'growth' order by start_at desc, id)
        filter (where (data #>> '{growth,headCircumference}')::float8 > 0))[1] as head
    from activities where baby_id = any(${babyIds}::text[]) and type = ${ACTIVITY_TYPE.GROWTH} group by baby_id`;
  return new Map(
    rows.map(({ babyId, height, weight, head, startDate }) => [
      babyId,
      {
        ...(height && { height: height.height, heightUnit: height.heightUnit }),
        ...(weight && { weight: weight.weight, weightUnit: weight.weightUnit }),
        ...(head && {
          headCircumference: head.headCircumference,
          headCircumferenceUnit: head.headCircumferenceUnit,
        }),
        startDate: startDate.toISOString(),
      },
    ]),
  );
}

async function saveGrowthAtBirth({ db, settings }: Services, baby: NewBaby, user: Account) {
  const now = settings.now();
  const data = json({ growth: baby.atBirthGrowthDetails });
  const changed = await db.row`
    update activities set data = ${data}, start_at = ${baby.dob}, end_at = ${baby.dob},
      updated_by = ${user.id}, updated_at = ${now}
    where baby_id = ${baby.id} and type = ${ACTIVITY_TYPE.GROWTH} and at_birth returning id`;
  if (changed || !isMeasured(baby.atBirthGrowthDetails)) return;
  await db.rows`
    insert into activities (id, baby_id, type, start_at, end_at, at_birth, data, created_by, created_at, updated_at)
    values (${randomUUID()}, ${baby.id}, ${ACTIVITY_TYPE.GROWTH}, ${baby.dob}, ${baby.dob}, true, ${data},
      ${user.id}, ${now}, ${now})`;
}

export const growth: Feature = {
  babyCreated: saveGrowthAtBirth,
  birthChanged: saveGrowthAtBirth,
};
