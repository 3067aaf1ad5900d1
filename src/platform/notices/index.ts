import * as Notifications from 'expo-notifications';
import {Platform} from 'react-native';
import {isPush, onPress, takeStartPress, toNotice} from '../pushMessages/notifications';
import type {Notices} from './types';

const channelId = 'default';

export const notices: Notices = {
  show: async ({id, title, body, data}, seconds) => {
    if (Platform.OS === 'android') {
      await Notifications.setNotificationChannelAsync(channelId, {
        name: 'Default Channel',
        importance: Notifications.AndroidImportance.DEFAULT,
      });
    }
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: {title, body, data},
      trigger: {type: Notifications.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds, channelId},
    });
  },

  cancel: id => Notifications.cancelScheduledNotificationAsync(id),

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
