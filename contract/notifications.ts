import { z } from 'zod';
import { flag, id, optional, paging } from './common';

export const inboxQuery = paging.pick({ page: true });
/** Without an id all of the user's notifications are meant. */
export const toggleReadQuery = z.object({ markRead: flag, notificationId: optional(id) });
