import {randomInt, randomUUID} from 'node:crypto';
import type {App} from '../app';
import type {Device, Notice} from '../device';
import type {NativeLibrary} from '../host';
import {needPermission} from './permissions';

const WAKE_TASK = 'ReactNativeFirebaseMessagingHeadlessTask';
const pressed = 'expo.modules.notifications.actions.DEFAULT';

type Content = {title?: string; body?: string; data?: Record<string, string>};

/** How each phone describes a notice that lies in its list or has just come. */
export const notificationOf = (
  {system}: Device,
  {id, title, body, data, isPush}: Notice,
  how: 'received' | 'pressed',
) => {
  const texts = {title: title ?? null, body: body ?? null};
  const content = {...texts, badge: null, sound: null};
  if (!isPush) {
    const own = system === 'ios' ? {data} : {dataString: JSON.stringify(data)};
    return {date: 0, request: {identifier: id, trigger: null, content: {...content, ...own}}};
  }
  if (system === 'ios') {
    const payload = {...data, aps: {alert: texts}, 'gcm.message_id': id};
    const trigger = {type: 'push', class: 'UNPushNotificationTrigger', payload};
    return {date: 0, request: {identifier: id, trigger, content: {...content, data: null}}};
  }
  if (how === 'received') {
    const remoteMessage = {messageId: id, data, notification: title ? texts : null};
    const trigger = {type: 'push', channelId: null, remoteMessage};
    return {date: 0, request: {identifier: id, trigger, content: {...content, data}}};
  }
  // Firebase showed it: its press brings the data where an own notice has them, and little else.
  const extras = {...data, 'google.message_id': id, 'google.sent_time': '1', from: '/topics/11'};
  const trigger = {type: 'push', channelId: null};
  return {
    date: 0,
    request: {
      identifier: id,
      trigger,
      content: {title: null, image: null, threadIdentifier: null, data: extras},
    },
  };
};

export const responseTo = (device: Device, notice: Notice) => ({
  actionIdentifier: pressed,
  notification: notificationOf(device, notice, 'pressed'),
});

/** How a push without words for the user reaches the app, wherever it is. */
export const taskOf = ({id, data}: Notice) => ({
  data: {data, notification: null},
  error: null,
  executionInfo: {eventId: id, taskName: 'notifications'},
});

export const startTask = ({tasks}: Device, {callApp}: App, name: string, data = {}) => {
  const taskId = randomInt(1000, 1_000_000);
  tasks.add(taskId);
  callApp('AppRegistry', 'startHeadlessTask', taskId, name, data);
};

/** On Android the messaging library hears of each push, too, unless the app is in front. */
export const startWakeTask = (device: Device, app: App, notice: Notice) => {
  const {id, title, body, data} = notice;
  const message = {messageId: id, data, ...(title && {notification: {title, body}})};
  startTask(device, app, WAKE_TASK, message);
};

export const pushes: NativeLibrary = ({device, log}) => ({
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => device.lastPress && responseTo(device, device.lastPress),
    clearLastNotificationResponse: () => {
      device.lastPress = null;
    },
  },
  ExpoNotificationsHandlerModule: {handleNotificationAsync: async () => undefined},
  ExpoNotificationScheduler: {
    scheduleNotificationAsync: async (
      id = randomUUID(),
      {title, body, data}: Content,
      trigger: object | null,
    ) => {
      if (device.system === 'ios') {
        needPermission(device, 'notifications');
      }
      const list = trigger && 'seconds' in trigger ? device.planned : device.notices;
      list.push({id, title, body, data: data ?? {}, isPush: false});
      return id;
    },
    cancelScheduledNotificationAsync: async (id: string) => {
      device.planned = device.planned.filter(notice => notice.id !== id);
    },
    cancelAllScheduledNotificationsAsync: async () => undefined,
  },
  ExpoNotificationPresenter: {
    dismissNotificationAsync: async (id: string) => {
      device.notices = device.notices.filter(notice => notice.id !== id);
    },
    dismissAllNotificationsAsync: async () => {
      device.notices = [];
    },
  },
  ExpoBadgeModule: {
    setBadgeCountAsync: async (count: number) => {
      device.badge = count;
      if (count === 0 && device.system === 'android') {
        device.notices = [];
      }
      return true;
    },
  },
  ExpoNotificationChannelManager: {
    setNotificationChannelAsync: async (id: string, channel: object) => ({id, ...channel}),
  },
  HeadlessJsTaskSupport: {notifyTaskFinished: (id: number) => void device.tasks.delete(id)},
  ExpoBackgroundNotificationTasksModule: {registerTaskAsync: async () => null},
  ExpoTaskManager: {
    EVENT_NAME: 'TaskManager.executeTask',
    notifyTaskFinishedAsync: async () => undefined,
    isAvailableAsync: async () => true,
  },
  NativeRNFBTurboMessaging: {
    signalBackgroundMessageHandlerSet: async () => undefined,
    completeNotificationProcessing: async () => undefined,
    getToken: async () => 'phone',
    subscribeToTopic: async (topic: string) => {
      device.topics.add(topic);
      log(`follows the topic ${topic}`);
    },
    unsubscribeFromTopic: async (topic: string) => {
      device.topics.delete(topic);
    },
  },
});
