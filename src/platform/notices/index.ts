import * as Notifications from 'expo-notifications';
import {isPush, onPress, takeStartPress, toNotice} from '../pushMessages/notifications';
import type {Notices} from './types';

export const notices: Notices = {
  show: async ({id, title, body, data}) => {
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: {title, body, data},
      trigger: null,
    });
  },

  remove: id => Notifications.dismissNotificationAsync(id),

  getInitialNotice: async () => {
    const pressed = takeStartPress(notification => !isPush(notification));
    return pressed && toNotice(pressed);
  },

  onNoticePressed: listener =>
    onPress(notification => {
      if (!isPush(notification)) {
        listener(toNotice(notification));
      }
    }),
};
