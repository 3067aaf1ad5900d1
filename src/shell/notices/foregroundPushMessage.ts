import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import type {PushMessage} from '@/platform/pushMessages/types';

export type ForegroundPushMessage = {
  /** A message with the same id takes the place of the one that shows. */
  notificationMessageId: string;
  title: string;
  body: string;
  externalTrigger: ExternalTrigger;
};

/** Null for a push that carries data only: the user is told nothing of it. */
export const toForegroundPushMessage = ({
  messageId,
  title,
  body = '',
  data,
}: PushMessage): ForegroundPushMessage | null =>
  title
    ? {
        notificationMessageId: data.NotificationId || messageId,
        title,
        body,
        externalTrigger: externalTriggerFactory.forNotification(data),
      }
    : null;
