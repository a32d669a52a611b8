export interface CalendarEntry {
  /** Of the record that it copies: a calendar that reads it again changes its entry. */
  id: string;
  title: string;
  start: Date;
  end: Date;
  location?: string;
  notes?: string;
}

export type CalendarAnswer =
  /** It can be removed again by this id. */
  | { outcome: 'added'; eventId: string }
  /** Given to whichever calendar the parent uses, which keeps it from there on. */
  | { outcome: 'handed' }
  | { outcome: 'exists' | 'denied' | 'noCalendar' | 'failed' };
