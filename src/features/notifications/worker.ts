import type { Id } from '@contract/types';
import { Api } from '@/foundation/api';
import { buildQueryParamsUrl, replaceVariables } from '@/foundation/helpers';
import { serve, worker } from '@/foundation/store/worker';
import { deleteNotification, getNotificationList, markReadUnreadNotification } from './slice';

const getNotificationListRequestApiCall = ({ data }: { data: { page: number } }) =>
  Api.get(buildQueryParamsUrl('/notification', data));

const markReadUnreadNotificationRequestApiCall = ({ data }: { data: { markRead: 1; notificationId?: Id } }) =>
  Api.get(buildQueryParamsUrl('/notification/toggle-read', data));

const deleteNotificationRequestApiCall = ({ notificationId }: { notificationId: Id }) =>
  Api.request({ method: 'DELETE', url: replaceVariables('/notification/{notificationId}', { notificationId }) });

const rules = { accept: [200, 201], loader: true, result: (body: unknown) => body };

export default worker([
  serve(getNotificationList, getNotificationListRequestApiCall, rules),
  serve(markReadUnreadNotification, markReadUnreadNotificationRequestApiCall, rules),
  serve(deleteNotification, deleteNotificationRequestApiCall, rules),
]);
