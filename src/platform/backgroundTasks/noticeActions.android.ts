import notifee, {type Event, EventType, type NotificationAndroid} from 'react-native-notify-kit';
import type {BackgroundTasks} from './types';

/** Some Androids say so too of a notice whose own time is over. */
const isSwipedAway = ({timestamp = 0, timeoutAfter = 0}: NotificationAndroid) =>
  Date.now() < timestamp + timeoutAfter;

const getAction = ({type, detail: {notification, pressAction}}: Event) => {
  switch (type) {
    case EventType.ACTION_PRESS:
    case EventType.PRESS:
      return pressAction?.id;
    case EventType.DISMISSED:
      return notification?.android && isSwipedAway(notification.android) ? 'reject' : undefined;
    default:
      return undefined;
  }
};

/** In milliseconds, as long as a call rings. */
const LONGEST_WAIT = 50_000;

/**
 * Android ends a script that it has started for a push two seconds after the push is dealt with. Until then
 * a press on the notice could get lost, and afterwards it would have to start the script anew.
 */
export const waitForNoticeActions = () =>
  new Promise<void>(resolve => {
    setTimeout(resolve, LONGEST_WAIT);
  });

export const listenToNoticeActions = (onNoticeAction: BackgroundTasks['onNoticeAction']) => {
  const onEvent = async (event: Event) => {
    const action = getAction(event);
    if (action) {
      const data = event.detail.notification?.data as Record<string, string>;
      await onNoticeAction({action, data});
    }
  };
  notifee.onBackgroundEvent(onEvent);
  // This one wants the library's native half, which may not be there before the script has run.
  Promise.resolve()
    .then(() => notifee.onForegroundEvent(onEvent))
    .catch(error => console.warn('Buttons of notices do nothing while the app is in front', error));
};
