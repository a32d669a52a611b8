import type { Activity } from '@contract/activities';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { Id, Iso } from '@contract/types';
import dayjs from 'dayjs';
import {
  getLocalReminderCardData,
  LOCAL_STORAGE_DATA_KEY,
  type ReminderRecord,
  saveReminderCardDataLocal,
} from './storage';

// Which cards the home screen has shown, by baby. Every rule about when one comes back reads these.

const { ACTIVITY_REMINDER_INFO: KEY } = LOCAL_STORAGE_DATA_KEY;

export const recordsOf = (babyId: Id) => getLocalReminderCardData(babyId, KEY);

export function remember(
  babyId: Id,
  cardType: string,
  { itemId = '', isShowCard = true }: Partial<Pick<ReminderRecord, 'itemId' | 'isShowCard'>> = {},
  now = new Date(),
) {
  const showAfterEightPm = cardType === 'medicine' && isEvening(now);
  const showDate: Iso = now.toISOString();
  saveReminderCardDataLocal(babyId, { babyId, cardType, itemId, isShowCard, showDate, showAfterEightPm }, KEY);
}

/** Whoever has just measured the baby isn't asked to measure it; while it was ill counts too. */
export function answerByLog(babyId: Id, { activityType, startDate, symptoms }: Activity) {
  const logged = symptoms?.growth ? ACTIVITY_TYPE.GROWTH : activityType;
  const isAskedFor = logged === ACTIVITY_TYPE.GROWTH || logged === ACTIVITY_TYPE.TEETHING;
  if (isAskedFor && dayjs().isSame(startDate, 'month')) remember(babyId, logged);
}

/** From eight in the evening the day is looked back on. */
export const isEvening = (now: Date) => now > dayjs(now).startOf('day').hour(20).toDate();

/** A new plan is a reason to look at the allergies, a dose given one to look at the family's history: once a month. */
export function armUpdateCard(babyId: Id, cardType: 'Allergies' | 'FamilyHistory') {
  const known = recordsOf(babyId).find((record) => record.cardType === cardType);
  if (!known || dayjs().diff(known.showDate, 'month') >= 1) remember(babyId, cardType, { isShowCard: false });
}
