import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import {toNotice} from '../pushMessages/notifications';
import type {SetUpBackgroundTasks} from './types';

const TASK = 'notifications';

const dataOf = (text?: string): Record<string, string> => (text ? JSON.parse(text) : {});

export const setUpBackgroundTasks: SetUpBackgroundTasks = ({onMessage, onNoticeAction}) => {
  TaskManager.defineTask<Notifications.NotificationTaskPayload>(TASK, async ({data: payload}) => {
    if (!('actionIdentifier' in payload)) {
      const data = dataOf(payload.data.dataString);
      await onMessage({messageId: data.NotificationId ?? '', data});
    } else if (payload.actionIdentifier !== Notifications.DEFAULT_ACTION_IDENTIFIER) {
      const {data} = toNotice(payload.notification);
      await onNoticeAction({action: payload.actionIdentifier, data});
    }
  });
  Notifications.registerTaskAsync(TASK).catch(error =>
    console.warn('Pushes in the background will not be handled', error),
  );
};
