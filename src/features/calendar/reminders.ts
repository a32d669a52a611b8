import type { CalendarItem } from '@contract/calendar';
import { ACTIVITY_STATUS } from '@contract/codes';
import type { Day } from '@contract/types';
import { keyOf } from '@/components/dates/calendarDays';
import type { Status } from '@/components/words/StatusChip';
import { isOverdue } from '@/features/appointments/checkIn';
import { stageOf } from '@/features/vaccination/doses';
import { toMinute } from '@/foundation/dates';

const { PENDING, COMPLETED, NOT_COMPLETE } = ACTIVITY_STATUS;

// What is shown of a day

export const calenderFilterOptions = [
  { value: 'all', title: 'calender.all' },
  { value: 'appointments', title: 'calender.appointments' },
  { value: 'medications', title: 'calender.medications' },
  { value: 'vaccinations', title: 'calender.vaccinations' },
  { value: 'events', title: 'calender.events' },
] as const;
export type CalendarFilter = (typeof calenderFilterOptions)[number]['value'];

const KEEPS: Record<CalendarFilter, (item: CalendarItem) => boolean> = {
  all: () => true,
  appointments: (item) => item.type === 'appointment' && !item.appointment.isEvent,
  medications: ({ type }) => type === 'medicine',
  vaccinations: ({ type }) => type === 'vaccination',
  events: (item) => item.type === 'appointment' && item.appointment.isEvent,
};

/** What was skipped isn't done: the parent may still think better of it. */
function isCompleted(item: CalendarItem) {
  if (item.type === 'appointment') return item.appointment.isCheckedIn;
  return (item.type === 'medicine' ? item.medicine : item.vaccination).status === COMPLETED;
}

export const shownOf = (items: CalendarItem[], filter: CalendarFilter, hidesCompleted: boolean) =>
  items.filter((item) => KEEPS[filter](item) && !(hidesCompleted && isCompleted(item)));

// How one of them stands

/** Who plans in the evening has missed nothing in the morning. */
export const isBeforePlan = (item: CalendarItem) =>
  item.type === 'medicine' && item.medicine.status === PENDING && item.startDate < item.medicine.createdDate;

/** Nothing for what is still to come and needs no answer yet. */
export function statusOf(item: CalendarItem, now: Date): Status | undefined {
  const { date, startDate } = item;
  if (item.type === 'appointment') {
    const { isCheckedIn } = item.appointment;
    return isCheckedIn ? 'done' : isOverdue({ startDate, isCheckedIn }, now) ? 'due' : undefined;
  }
  if (item.type === 'vaccination') {
    const stage = stageOf({ startDate, status: item.vaccination.status, vaccination: item.vaccination }, now);
    return stage === 'later' ? undefined : stage;
  }
  const { status } = item.medicine;
  if (status === COMPLETED) return 'done';
  if (status === NOT_COMPLETE || isBeforePlan(item)) return 'skipped';
  if (new Date(date) <= now) return 'overdue';
  return keyOf(date) === keyOf(now) ? 'due' : undefined;
}

/** A vaccination is planned for a day: the hour of its date says nothing. */
const isAllDay = (item: CalendarItem) => item.type === 'vaccination' && item.vaccination.status === PENDING;

// A day in the order of the clock

export interface CalendarReminderGroup {
  /** When: the moment of the first, nothing for what belongs to the whole day. */
  date?: Date;
  reminders: CalendarItem[];
}

/** What is due at the same minute stands together; what belongs to the whole day comes first. */
export function groupCalendarItemsByTime(items: CalendarItem[]): CalendarReminderGroup[] {
  const allDay = items.filter(isAllDay);
  const groups: CalendarReminderGroup[] = allDay.length ? [{ reminders: allDay }] : [];
  const timed = items.filter((item) => !isAllDay(item)).sort((one, other) => one.date.localeCompare(other.date));
  for (const item of timed) {
    const last = groups.at(-1);
    const minute = toMinute(item.date);
    if (last?.date?.toISOString() === minute) last.reminders.push(item);
    else groups.push({ date: new Date(minute), reminders: [item] });
  }
  return groups;
}

export const isAnswered = (item: CalendarItem, now: Date) => ['done', 'skipped'].includes(statusOf(item, now) ?? '');

/** The first one still ahead that has something open. */
export const nextOf = (groups: CalendarReminderGroup[], now: Date) =>
  groups.find(({ date, reminders }) => date && date > now && reminders.some((item) => !isAnswered(item, now)));

export const ofDay = (items: CalendarItem[], day: Day) => items.filter(({ date }) => keyOf(date) === day);
