import { randomUUID } from 'node:crypto';
import { ACTIVITY_TYPE, BIRTH_MILESTONE, MILESTONE_STATUS } from '@contract/codes';
import type { Activity, Milestone } from '@contract/types';
import type { Account } from '../api';
import { json } from '../db/connection';
import type { Feature, NewBaby } from '../feature';
import type { Services } from '../services';

const BIRTH: Milestone = {
  id: `milestone-${BIRTH_MILESTONE}`,
  slug: BIRTH_MILESTONE,
  title: 'Baby is born',
  isDevelopmentMilestone: true,
  bornMilestone: true,
};

/** Every log begins with the birth. */
async function logBirth({ db, settings }: Services, { id, dob }: NewBaby, user: Account) {
  const moved = await db.row`
    update activities set start_at = ${dob}, end_at = ${dob}
    where baby_id = ${id} and type = ${ACTIVITY_TYPE.MILESTONE} and at_birth returning id`;
  if (moved) return;
  const now = settings.now();
  const data = json({ milestone: { milestoneId: BIRTH.id, status: MILESTONE_STATUS.REACHED } });
  await db.rows`
    insert into activities (id, baby_id, type, start_at, end_at, at_birth, data, created_by, created_at, updated_at)
    values (${randomUUID()}, ${id}, ${ACTIVITY_TYPE.MILESTONE}, ${dob}, ${dob}, true, ${data}, ${user.id}, ${now}, ${now})`;
}

async function addMilestones(_: Services, logs: Activity[]) {
  for (const log of logs) {
    if (log.milestone?.milestoneId !== BIRTH.id) continue;
    log.milestone.milestone = BIRTH;
    log.details = BIRTH;
  }
}

export const milestones: Feature = {
  babyCreated: logBirth,
  birthChanged: logBirth,
  logs: { [ACTIVITY_TYPE.MILESTONE]: { complete: addMilestones } },
};
