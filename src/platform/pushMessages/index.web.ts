import {
  getStartMessage,
  noteForControlPage,
  onDeviceEvent,
  setTopic,
} from '../deviceChannel/index.web';
import {removeAllNotices} from '../notices/shownNotices.web';
import type {PushMessages} from './types';

export const pushMessages: PushMessages = {
  getAddress: async () => 'browser',
  subscribeToTopic: topic => setTopic(topic, true),
  unsubscribeFromTopic: topic => setTopic(topic, false),

  onMessage: listener =>
    onDeviceEvent('push', ({message, how}) => {
      if (how === 'foreground') {
        listener(message);
      }
    }),

  getInitialMessage: async () => getStartMessage('started'),

  onMessageOpened: listener =>
    onDeviceEvent('push', ({message, how}) => {
      if (how === 'opened') {
        listener(message);
      }
    }),

  setBadge: async count => {
    noteForControlPage('badge', {count});
    // Only an installed page has an icon to put it on.
    await navigator.setAppBadge?.(count).catch(() => undefined);
  },

  cancelAllNotices: async () => removeAllNotices(),
};
