import {showAlert} from '@/platform/alert';

/** Only the owner can open such a session again. */
export const showLockedSessionAlert = (description: string, ownerName: string) =>
  showAlert(
    `${description} is currently locked`,
    `If you need access, ask ${ownerName} to activate it.`,
    [{text: 'Close'}],
  );
