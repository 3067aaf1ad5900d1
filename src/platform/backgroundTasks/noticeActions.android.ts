import notifee, {type Event, EventType} from 'react-native-notify-kit';
import type {BackgroundTasks} from './types';

export const listenToNoticeActions = (onNoticeAction: BackgroundTasks['onNoticeAction']) => {
  const onEvent = async ({type, detail: {notification, pressAction}}: Event) => {
    if ((type === EventType.ACTION_PRESS || type === EventType.PRESS) && pressAction) {
      const data = notification?.data as Record<string, string>;
      await onNoticeAction({action: pressAction.id, data});
    }
  };
  notifee.onBackgroundEvent(onEvent);
  // This one wants the library's native half, which may not be there before the script has run.
  Promise.resolve()
    .then(() => notifee.onForegroundEvent(onEvent))
    .catch(error => console.warn('Buttons of notices do nothing while the app is in front', error));
};
