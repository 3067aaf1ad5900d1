import {
  getMessaging,
  getToken,
  subscribeToTopic,
  unsubscribeFromTopic,
} from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import {Platform} from 'react-native';
import {isPush, onPress, takeStartPress, toPushMessage} from './notifications';
import type {PushMessages} from './types';

// Android hands a push to one listener only, so the messaging library only looks after the topics.
Notifications.setNotificationHandler({
  handleNotification: async notification => {
    // The app shows a push of its own accord while it is in front.
    const isShown = !isPush(notification);
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    };
  },
});

if (Platform.OS === 'android') {
  // Named in firebase.json too. Without a channel of its own a push makes neither banner nor sound.
  Notifications.setNotificationChannelAsync('messages', {
    name: 'Messages',
    importance: Notifications.AndroidImportance.HIGH,
  }).catch(error => console.warn('Pushes come without a banner', error));
}

export const pushMessages: PushMessages = {
  getAddress: () => getToken(getMessaging()),
  subscribeToTopic: topic => subscribeToTopic(getMessaging(), topic),
  unsubscribeFromTopic: topic => unsubscribeFromTopic(getMessaging(), topic),

  onMessage: listener => {
    const subscription = Notifications.addNotificationReceivedListener(notification => {
      if (isPush(notification)) {
        listener(toPushMessage(notification));
      }
    });
    return () => subscription.remove();
  },

  getInitialMessage: async () => {
    const pressed = takeStartPress(isPush);
    return pressed && toPushMessage(pressed);
  },

  onMessageOpened: listener =>
    onPress(notification => {
      if (isPush(notification)) {
        listener(toPushMessage(notification));
      }
    }),

  setBadge: async count => {
    // Android counts the notices itself. A number of the app's own would only go away with all of them.
    if (Platform.OS === 'ios') {
      await Notifications.setBadgeCountAsync(count);
    }
  },

  cancelAllNotices: async () => {
    await Notifications.cancelAllScheduledNotificationsAsync();
    await Notifications.dismissAllNotificationsAsync();
  },
};
