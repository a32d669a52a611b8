import { PUSH_ACTION } from '@contract/codes';
import type { Notification, PushAction } from '@contract/notifications';
import type { UserId } from '@contract/types';
import dayjs from 'dayjs';

/** The rows of a page that stand in the list, newest first. Popups are shown by the screens that they are meant for. */
export const rowsOf = (results: Notification[], userId: UserId) =>
  results
    .filter((row) => row.userId === userId && row.action !== PUSH_ACTION.TRIGGER_POPUP)
    .sort((a, b) => dayjs(b.dateTime).valueOf() - dayjs(a.dateTime).valueOf());

export interface Section {
  /** The key of its title. */
  title: string;
  data: Notification[];
}

export function sectionsOf(rows: Notification[], now = dayjs()): Section[] {
  const yesterday = now.subtract(1, 'day');
  const dayOf = ({ date }: Notification) => {
    const day = dayjs(date);
    if (day.isSame(now, 'day')) return 'common.today';
    return day.isSame(yesterday, 'day') ? 'common.yesterday' : 'common.older';
  };
  return ['common.today', 'common.yesterday', 'common.older']
    .map((title) => ({ title, data: rows.filter((row) => dayOf(row) === title) }))
    .filter(({ data }) => data.length > 0);
}

/** The form in which an action waits until it can be carried out: that of a push message. */
export const pendingAction = <Source extends { action: PushAction; payload?: object }>(source: Source) => ({
  data: { ...source, payload: JSON.stringify(source.payload) },
});
