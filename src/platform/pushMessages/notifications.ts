import * as Notifications from 'expo-notifications';
import type {Notice} from '../notices/types';
import type {PushMessage} from './types';

/** The phone reports pushes and the app's own notices alike: `pushMessages` and `notices` sort them here. */

export const isPush = ({request}: Notifications.Notification) =>
  Boolean(request.trigger && 'type' in request.trigger && request.trigger.type === 'push');

/** Of a push on iOS only the raw payload holds the data: its texts beside those of the system. */
export const textsOf = (payload: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.entries(payload).filter((entry): entry is [string, string] => {
      const [key, value] = entry;
      return typeof value === 'string' && !key.startsWith('gcm.') && !key.startsWith('google.');
    }),
  );

export const toPushMessage = ({request}: Notifications.Notification): PushMessage => {
  const {title, body, data} = request.content;
  const trigger = request.trigger as Notifications.PushNotificationTrigger;
  return {
    messageId: trigger.remoteMessage?.messageId ?? request.identifier,
    title: title ?? undefined,
    body: body ?? undefined,
    // A push from Android's list of notices has its data where the app's own notices do.
    data: trigger.remoteMessage?.data ?? textsOf(trigger.payload ?? data),
  };
};

export const toNotice = ({request}: Notifications.Notification): Notice => {
  const {title, body, data} = request.content;
  return {id: request.identifier, title: title ?? '', body: body ?? undefined, data: textsOf(data)};
};

/** A press on the notice itself; its action buttons open nothing. */
const pressOf = (response: Notifications.NotificationResponse | null) =>
  response?.actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER
    ? response.notification
    : null;

/**
 * The press that started the app, if it was on something wanted. It is given once: the phone keeps
 * the last press, and may draw the app anew while its process lives on.
 */
export const takeStartPress = (isWanted: (notification: Notifications.Notification) => boolean) => {
  const pressed = pressOf(Notifications.getLastNotificationResponse());
  if (!pressed || !isWanted(pressed)) {
    return null;
  }
  Notifications.clearLastNotificationResponse();
  return pressed;
};

export const onPress = (listener: (notification: Notifications.Notification) => void) => {
  const subscription = Notifications.addNotificationResponseReceivedListener(response => {
    const pressed = pressOf(response);
    if (pressed) {
      Notifications.clearLastNotificationResponse();
      listener(pressed);
    }
  });
  return () => subscription.remove();
};
