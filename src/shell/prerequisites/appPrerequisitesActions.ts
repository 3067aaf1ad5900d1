import {createAction} from '@reduxjs/toolkit';

/** Shows the pages that must be dealt with first; `contentId` names a session to open afterwards. */
export const openAppPrerequisites = createAction<{contentId?: number} | undefined>(
  'OPEN_APP_PREREQUISITES',
);
