import {createAction} from '@reduxjs/toolkit';

/** Opens a chat in its session. Room 0 is everybody's, any other has the id of the user in it. */
export const navigateToChat = createAction<{contentId: number; chatRoomId: number}>(
  '[CHATS]NAVIGATE_TO_CHAT',
);
/** Opens a form in its session. */
export const navigateToForm = createAction<{contentId: number; contentFormId: number}>(
  '[FORMS]NAVIGATE_TO_FORM',
);
