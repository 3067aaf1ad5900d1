import {getTotalNotificationsCountRequest} from '@/core/actions/notificationActions';
import type {HubEventTable} from '@/core/hub/HubEvents';
import {notificationsChanged} from './externalNotificationsActions';

const tellOfNews = () => [notificationsChanged()];

/** What comes for the user while the app is open. After a lost connection all is asked for anew. */
export const notificationsEventTable: HubEventTable = {
  onNotification: tellOfNews,
  onAddNotification: tellOfNews,
  onAddMobileNotification: tellOfNews,
  // `useNotificationFeed` takes it out of an open feed.
  onDeleteNotification: () => [getTotalNotificationsCountRequest()],
};
