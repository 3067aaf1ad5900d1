import type {acceptReminder} from '@/core/actions/notificationActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import type {ChatTopic} from '@/core/records/chatTopics';
import type {Payload, Target} from '@/session/destinations/destinationTypes';
import type {ExternalNotification} from './externalNotification';

/** Ids come as numbers or as texts. */
type Id = number | string;

/** Where a message of a chat stands. */
export type ChatNotificationData = {
  ContentId: Id;
  UserId: Id;
  /** Empty: the message is for everybody in the session. */
  ReceiverId: Id | null;
  TopicType: (typeof ChatTopic)[keyof typeof ChatTopic] | `${number}`;
  TopicId: Id | null;
};

/** Where an answer stands. */
export type AnswerNotificationData = {
  ContentId: Id;
  ContentFormId: Id;
  ControlId: Id;
  /** Tab ids, separated by commas. */
  SelectedTabs?: string | null;
};

/** What leads to a reminder's question also tells the service which reminder is done with. */
export type DismissedReminder = ReturnType<typeof acceptReminder>['payload'];

/** What a notification carries for the place that it leads to; null when that can't be read. */
export const readNotificationData = ({
  notificationData,
}: Pick<ExternalNotification, 'notificationData'>): Payload | null => {
  try {
    const data: unknown = JSON.parse(notificationData ?? '');
    return typeof data === 'object' ? (data as Payload | null) : null;
  } catch {
    return null;
  }
};

/** The same with the id of the session that it names; null without one. */
export const readTarget = (
  notification: Pick<ExternalNotification, 'notificationData'>,
): Target | null => {
  const payload = readNotificationData(notification);
  const id = toWholeNumber(payload?.ContentId);
  return payload && id !== null ? {id, payload} : null;
};
