import {createAction} from '@reduxjs/toolkit';
import {createRequestActions} from '@/core/actions/createRequestActions';

/** Loads the open session's pages and media folders anew. The session's id may come along. */
export const updateContentMedia = createAction<number | undefined>('UPDATE_CONTENT_MEDIA');

export const {
  request: getDeletedMediaFoldersRequest,
  success: getDeletedMediaFoldersSuccess,
  failed: getDeletedMediaFoldersFailed,
} = createRequestActions<{contentId: number}, unknown[]>('GET_DELETED_MEDIA_FOLDERS');
