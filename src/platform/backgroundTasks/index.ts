import {getMessaging, setBackgroundMessageHandler} from '@react-native-firebase/messaging';
import type {NotificationTaskPayload} from 'expo-notifications';
import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import {Platform} from 'react-native';
import {textsOf} from '../pushMessages/notifications';
import {listenToNoticeActions, waitForNoticeActions} from './noticeActions';
import type {SetUpBackgroundTasks} from './types';

const TASK = 'notifications';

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
  if (Platform.OS === 'ios') {
    // Else this library holds each silent push for 25 seconds, and iPhones give such apps fewer.
    setBackgroundMessageHandler(getMessaging(), async () => undefined);
  }
};
