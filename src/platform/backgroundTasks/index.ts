import {getMessaging, setBackgroundMessageHandler} from '@react-native-firebase/messaging';
import type {NotificationTaskPayload} from 'expo-notifications';
import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import {Platform} from 'react-native';
import {textsOf} from '../pushMessages/notifications';
import {listenToNoticeActions, waitForNoticeActions} from './noticeActions';
import type {SetUpBackgroundTasks} from './types';

const TASK = 'notifications';

/** From a silent push until the phone rings for it. In milliseconds. */
const LONGEST_START = 10_000;

export const setUpBackgroundTasks: SetUpBackgroundTasks = ({onMessage, onNoticeAction}) => {
  TaskManager.defineTask<NotificationTaskPayload>(TASK, async ({data: payload}) => {
    if ('actionIdentifier' in payload) {
      return;
    }
    // Phones tell of every push here, and an iPhone begins with what it was started with.
    const data = textsOf(payload.data);
    if (data.Type && !payload.notification) {
      await onMessage({messageId: data.NotificationId ?? '', data});
      await waitForNoticeActions();
    }
  });
  Notifications.registerTaskAsync(TASK).catch(error =>
    console.warn('Pushes in the background will not be handled', error),
  );
  listenToNoticeActions(onNoticeAction);
  // A sleeping Android phone stays awake until this is over. An iPhone must hear of it at once: it gives
  // fewer silent pushes to apps that take long, and without this the library would take 25 seconds.
  setBackgroundMessageHandler(getMessaging(), async ({notification}) => {
    if (Platform.OS === 'android' && !notification) {
      await new Promise(resolve => setTimeout(resolve, LONGEST_START));
    }
  });
};
