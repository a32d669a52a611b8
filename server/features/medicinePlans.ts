import { randomUUID } from 'node:crypto';
import { ACTIVITY_STATUS, ACTIVITY_TYPE, type ActivityStatus, MEDICINE_FREQUENCY } from '@contract/codes';
import type { Activity, Id, Medicine, Plan, UserId } from '@contract/types';
import type { Account } from '../api';
import { json } from '../db/connection';
import { recordsOf, type Stored } from '../db/records';
import { occurrences } from '../repeat';
import type { Services } from '../services';
import { at, dayOf } from '../time';
import type { ActivityRow } from './activitiesRecords';

const MEDICINE = 'medicine';
export const PLAN = 'medicine_plan';

export type PlanToStore = Omit<
  Plan,
  'id' | 'active' | 'patientId' | 'medicine' | 'images' | 'prescription' | 'createdBy' | 'createdById'
>;
type PlanRow = Stored<PlanToStore & { active: boolean }> & { medicine: Medicine | null; createdByName: string };

async function plansOf({ db, files }: Services, ids: Id[]): Promise<Map<Id, Plan>> {
  const rows = await db.rows<PlanRow>`
    select p.*, u.display_name as created_by_name, m.data || jsonb_build_object('id', m.id, 'createdById', m.user_id) as medicine
    from records p join users u on u.id = p.user_id left join records m on m.id = p.data ->> 'medicineId'
    where p.kind = ${PLAN} and p.id = any(${ids}::text[])`;
  const images = await files.of(ids);
  const planFrom = ({ id, babyId, userId, data, medicine, createdByName }: PlanRow): Plan => ({
    ...data,
    id,
    patientId: babyId!,
    // The catalogue goes with its owner's account, while the baby stays with the others.
    medicine: medicine ?? {
      id: data.medicineId,
      name: data.medicineName,
      medicineTypeString: data.medicineTypeString ?? '',
      isSystemDefined: data.isSystemDefined,
      refId: null,
      compositionData: data.compositionData,
      createdById: userId,
    },
    images: images.get(id) ?? [],
    createdBy: { id: userId, displayName: createdByName },
    createdById: userId,
  });
  return new Map(rows.map((row) => [row.id, planFrom(row)]));
}

/** Doses travel with the plan that they follow. */
export async function addPlans(services: Services, doses: Activity[]) {
  const plans = await plansOf(services, [...new Set(doses.map(({ medicine }) => medicine!.btMedicineId))]);
  for (const dose of doses) {
    const btMedicine = plans.get(dose.medicine!.btMedicineId);
    if (btMedicine?.patientId !== dose.babyId) continue; // whoever wrote the log may have named any plan
    dose.details = btMedicine;
    dose.medicine = {
      ...dose.medicine!,
      btMedicine,
      ...(dose.status !== ACTIVITY_STATUS.PENDING && { activityId: dose.id }),
    };
  }
}

/** A dose that was logged by mistake is due again. One that was only planned, or needed by itself, is gone. */
export async function planAgain({ db, files }: Services, { id, status, startAt, data }: ActivityRow) {
  if (status === ACTIVITY_STATUS.PENDING) return false;
  const { btMedicineId, timeOfDay } = data.medicine!;
  const plan = await db.row<{ zone: string }>`
    select coalesce(u.timezone, 'UTC') as zone from records p join users u on u.id = p.user_id
    where p.id = ${btMedicineId} and (p.data -> 'active')::boolean
      and p.data ->> 'frequency' <> ${MEDICINE_FREQUENCY.AS_NEEDED}`;
  if (!plan) return false;
  const due = at(dayOf(startAt, plan.zone), timeOfDay.time, plan.zone);
  await files.free([id]);
  await db.rows`
    update activities set status = ${ACTIVITY_STATUS.PENDING}, start_at = ${due}, end_at = ${due}, notes = '',
      data = jsonb_set(data, '{medicine,taken}', 'false') where id = ${id}`;
  return true;
}

type NewMedicine = Omit<Medicine, 'id' | 'createdById'>;
export const addMedicine = (services: Services, userId: UserId, medicine: NewMedicine) =>
  recordsOf<NewMedicine>(services, MEDICINE).add({ userId }, medicine);

/** Keeps a plan and everything that is due by it: a dose is a log that waits to be answered. */
export async function addPlan(
  services: Services,
  { id: userId, zone }: Pick<Account, 'id' | 'zone'>,
  babyId: Id,
  plan: PlanToStore,
  statusOf: (due: Date) => ActivityStatus = () => ACTIVITY_STATUS.PENDING,
) {
  const { db, settings } = services;
  const { id } = await recordsOf<PlanRow['data']>(services, PLAN).add({ userId, babyId }, { ...plan, active: true });
  const [start, end] = [new Date(plan.startDate), new Date(plan.endDate)];
  const doses = plan.timeOfDay.flatMap((timeOfDay) =>
    occurrences(plan.repeatConfig, at(dayOf(start, zone), timeOfDay.time, zone), zone, start, end).map((due) => {
      const status = statusOf(due);
      const medicine = { btMedicineId: id, timeOfDay, taken: status === ACTIVITY_STATUS.COMPLETED };
      return { id: randomUUID(), due, status, data: { medicine } };
    }),
  );
  await db.rows`
    insert into activities (id, baby_id, type, status, start_at, end_at, data, created_by, planned_by, created_at, updated_at)
    select id, ${babyId}, ${ACTIVITY_TYPE.MEDICINE}, status, due, due, data, ${userId}, ${userId}, ${settings.now()},
      ${settings.now()}
    from jsonb_to_recordset(${json(doses)}::jsonb) as dose(id text, due timestamptz, status text, data jsonb)`;
}
