import {createAction} from '@reduxjs/toolkit';

/** A notice over the screens. What is left out takes its default. */
export type InAppNotificationRequest = {
  text?: string;
  sound?: boolean;
  /** Milliseconds; 4000 by default. */
  duration?: number;
  /** One primary notice hides the others while it shows. */
  isPrimary?: boolean;
  notificationCloseButton?: boolean;
  /** What the button of a primary notice says; "OK" by default. */
  closeTitle?: string;
};

export const addNotification = createAction<InAppNotificationRequest>('ADD_NOTIFICATION');
export const removePrimaryNotification = createAction('REMOVE_PRIMARY_NOTIFICATION');
