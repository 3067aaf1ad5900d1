import {getMessaging, setBackgroundMessageHandler} from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import {AppState, Platform} from 'react-native';
import {textsOf, toNotice} from '../pushMessages/notifications';
import type {SetUpBackgroundTasks} from './types';

const TASK = 'notifications';

type Press = Extract<Notifications.NotificationTaskPayload, {actionIdentifier: string}>;

/** The data lie in another place than where notices have them when the app is in front. */
const pressedNotice = ({notification}: Press) => {
  const {request} = notification;
  const {dataString} = request.content as {dataString?: string};
  const data = dataString ? JSON.parse(dataString) : request.content.data;
  return toNotice({...notification, request: {...request, content: {...request.content, data}}});
};

export const setUpBackgroundTasks: SetUpBackgroundTasks = ({onMessage, onNoticeAction}) => {
  TaskManager.defineTask<Notifications.NotificationTaskPayload>(TASK, async ({data: payload}) => {
    if ('actionIdentifier' in payload) {
      const {actionIdentifier} = payload;
      if (actionIdentifier !== Notifications.DEFAULT_ACTION_IDENTIFIER) {
        await onNoticeAction({action: actionIdentifier, data: pressedNotice(payload).data});
      }
      return;
    }
    // Android tells of every push, and an iPhone begins with what it was started with.
    const data = textsOf(payload.data);
    if (data.Type && !payload.notification && AppState.currentState !== 'active') {
      await onMessage({messageId: data.NotificationId ?? '', data});
    }
  });
  Notifications.registerTaskAsync(TASK).catch(error =>
    console.warn('Pushes in the background will not be handled', error),
  );
  if (Platform.OS === 'ios') {
    // Else this library holds each silent push for 25 seconds, and iPhones give such apps fewer.
    setBackgroundMessageHandler(getMessaging(), async () => undefined);
  }
};
