import {addNotification} from '@/core/actions/noticeActions';

/** Covers the screen until `removePrimaryNotification`. */
export const coveringNotice = (text: string) =>
  addNotification({text, isPrimary: true, notificationCloseButton: false});

/**
 * Separate from the notice because the cancellable upload shows the same words with a "Cancel"
 * button.
 */
export const uploadingText = 'Uploading image';
export const uploadingNotice = coveringNotice(uploadingText);
