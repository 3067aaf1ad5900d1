import type {InAppNotificationRequest} from '@/core/actions/noticeActions';

/** A notice with everything that its drawing needs. */
export type InAppNotification = Required<InAppNotificationRequest> & {
  id: string;
  /** When the user could first read it, by the clock of `performance`. */
  seenAt?: number;
};

const defaults: Required<InAppNotificationRequest> = {
  text: '',
  sound: false,
  duration: 4000,
  isPrimary: false,
  notificationCloseButton: true,
  closeTitle: 'OK',
};

/** The time alone isn't enough: two notices can come within one millisecond. */
const createId = () => `${Date.now()}${Math.random().toString(16).slice(2, 12)}`;

export const createNotification = (request: InAppNotificationRequest): InAppNotification => ({
  ...defaults,
  ...request,
  id: createId(),
});
