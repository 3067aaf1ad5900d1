import {createAction} from '@reduxjs/toolkit';
import type {ServerMediaFolder} from '@/core/records/mediaFolder';

// The open session's media folders, as others change them
export const addSessionFolder = createAction<ServerMediaFolder>('ADD_SESSION_FOLDER');
export const updateSessionFolder = createAction<ServerMediaFolder>('UPDATE_SESSION_FOLDER');
export const deleteSessionFolder = createAction<number>('DELETE_SESSION_FOLDER');
