import {createAction} from '@reduxjs/toolkit';
export const openChat = createAction<Record<string, string>>('OPEN_CHAT');
