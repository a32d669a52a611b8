import type { Id, Notification } from '@contract/types';
import { REDUCER_KEYS } from '@/foundation/store/keys';
import { routine } from '@/foundation/store/routine';
import { type Changes, slice } from '@/foundation/store/slice';

export interface NotificationPage {
  results: Notification[];
  /** Of all pages. */
  unReadCount: number;
}

export const getNotificationList = routine<{ data: { page: number } }, NotificationPage>(
  'NOTIFICATION/GET_NOTIFICATION_LIST',
);
/** Without an id all of the user's notifications are meant. */
export const markReadUnreadNotification = routine<{ data: { markRead: 1; notificationId?: Id } }, object>(
  'NOTIFICATION/MARK_READ_UNREAD_NOTIFICATION',
);
export const deleteNotification = routine<{ notificationId: Id }, object>('NOTIFICATION/DELETE_NOTIFICATION');

const initialState = {
  notificationListData: undefined as NotificationPage | [] | undefined,
  notificationListLoading: false,
  totalUnreadCount: 0,
  notificationMarkReadUnread: false as object | false,
  notificationMarkReadUnreadLoading: false,
  isDeleteNotification: false as object | false,
};
type State = typeof initialState;

const list: Changes<State> = {
  [getNotificationList.TRIGGER]: () => ({
    notificationListData: undefined,
    notificationListLoading: true,
    totalUnreadCount: 0,
  }),
  [getNotificationList.SUCCESS]: (_, page) => ({
    notificationListData: page ?? {},
    notificationListLoading: false,
    totalUnreadCount: page?.unReadCount || 0,
  }),
  [getNotificationList.FAILURE]: () => ({
    notificationListData: [],
    notificationListLoading: false,
    totalUnreadCount: 0,
  }),
};

const marked = (result: object | false, loading = false) => ({
  notificationMarkReadUnread: result,
  notificationMarkReadUnreadLoading: loading,
});
const marking: Changes<State> = {
  [markReadUnreadNotification.TRIGGER]: () => marked(false, true),
  [markReadUnreadNotification.SUCCESS]: (_, body) => marked(body ?? {}),
  [markReadUnreadNotification.FAILURE]: () => marked(false),
  [markReadUnreadNotification.FULFILL]: () => marked(false),
};

const notDeleted = () => ({ isDeleteNotification: false as const });
const deleting: Changes<State> = {
  [deleteNotification.TRIGGER]: notDeleted,
  [deleteNotification.SUCCESS]: (_, body) => ({ isDeleteNotification: body ?? {} }),
  [deleteNotification.FAILURE]: notDeleted,
  [deleteNotification.FULFILL]: notDeleted,
};

export const notificationSlice = slice<State>(REDUCER_KEYS.NOTIFICATION_REDUCER, initialState, list, marking, deleting);

export const {
  notificationListDataSelector,
  notificationListLoadingSelector,
  totalUnreadCountSelector,
  notificationMarkReadUnreadSelector,
  notificationMarkReadUnreadLoadingSelector,
  isDeleteNotificationSelector,
} = notificationSlice.selectors;
