import { download } from '@/platform/download';
import { calendarFile } from './calendarFile';
import type { CalendarAnswer, CalendarEntry } from './types';

export type { CalendarAnswer, CalendarEntry };

/** Browsers reach no calendar: the entry comes as a file, which the one that the parent uses opens. */
export async function addToCalendar(entry: CalendarEntry): Promise<CalendarAnswer> {
  download(new Blob([calendarFile(entry)], { type: 'text/calendar' }), `${entry.title}.ics`);
  return { outcome: 'handed' };
}

/** What was handed over belongs to the other calendar. */
export async function removeFromCalendar() {}
