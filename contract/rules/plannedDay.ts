import type { Day, Iso } from '../types';

/** What is planned for a day has no hour. At this moment it is the same day from Hawaii to New Zealand. */
export const plannedOn = (day: Day): Iso => `${day}T10:30:00.000Z`;
