import type { Activity } from '@contract/types';
import { todayDay } from '@/foundation/dates';

export interface TimelineSection {
  /** "Today", "Yesterday", "Tomorrow", or month and year. */
  title: string;
  data: Activity[];
  userName?: string;
}

/** Records in the order of their dates under the day or month that they belong to; further pages go on with `previous`. */
export function timelineDataNew(
  records: Activity[] = [],
  userName = '',
  isFirstPage = true,
  previous: TimelineSection[] = [],
): TimelineSection[] {
  const sections = isFirstPage ? [] : previous.map((section) => ({ ...section, data: [...section.data] }));
  const known = new Set(sections.flatMap(({ data }) => data.map(({ id }) => id)));
  for (const record of records) {
    if (known.has(record.id)) continue;
    known.add(record.id);
    const title = todayDay(record.startDate, 'MMM YYYY');
    if (sections.at(-1)?.title !== title) sections.push({ title, data: [], userName });
    sections.at(-1)!.data.push(record);
  }
  return sections;
}
