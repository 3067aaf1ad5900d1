import {createAction} from '@reduxjs/toolkit';

/** Loads the open session's forms anew. `skipProcessing`: the user didn't ask for it and sees nothing. */
export const syncBackupForms = createAction<{skipProcessing?: boolean} | undefined>(
  'SYNC_BACKUP_FORMS',
);
export const syncBackupFormStatuses = createAction('SYNC_BACKUP_FORM_STATUSES');

// What others did, as the hub tells it
export const signalRFormAttach = createAction('[FORMS][SIGNALR]FORM_ATTACH');
export const signalRFormStatusUpdated = createAction<{formStatus: number; contentFormId: number}>(
  '[FORMS][SIGNALR]FORM_STATUS_UPDATED',
);
/** `data`: the counters with their new limits. */
export const updateCountersLimits = createAction<{data: unknown}>('UPDATE_COUNTERS_LIMITS');
