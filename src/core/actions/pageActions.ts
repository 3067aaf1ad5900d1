import {createAction} from '@reduxjs/toolkit';
import type {ContentFolder, ServerMediaFolder} from '@/core/records/mediaFolder';
import type {
  ContentPage,
  FakePage,
  NewMediaFile,
  OpenCamera,
  ServerPage,
  SessionPage,
} from '@/core/records/page';
import {createRequestActions, createSessionReadActions} from './createRequestActions';

type OfSession = {contentId: number};

// Loading
/** Loads the open session's pages and media folders anew. The session's id may come along. */
export const updateContentMedia = createAction<number | undefined>('UPDATE_CONTENT_MEDIA');
export const {
  request: getContentMediaRequest,
  success: getContentMediaSuccess,
  failed: getContentMediaFailed,
} = createSessionReadActions<OfSession, ServerPage[]>('GET_CONTENT_MEDIA');
export const {
  request: getContentMediaFoldersRequest,
  success: getContentMediaFoldersSuccess,
  failed: getContentMediaFoldersFailed,
} = createSessionReadActions<OfSession, ServerMediaFolder[]>('GET_CONTENT_MEDIA_FOLDERS');
/** `contentId`: the session that it was asked for. `onOpen`: for the viewer, not for the list. */
export const {request: getPageRequest, success: getPageSuccess} = createSessionReadActions<
  {pageId: number; contentId?: number; onOpen?: boolean},
  ServerPage
>('GET_PAGE');
export const contentMediaFolderPermissionsChanged = createAction(
  '[PAGES]CONTENT_MEDIA_FOLDER_PERMISSIONS_CHANGED',
);
export const resetContentPages = createAction('RESET_CONTENT_PAGES');

// New files
/** Null as soon as the camera has answered. */
export const setOpenCamera = createAction<OpenCamera | null>('[PAGES]SET_OPEN_CAMERA');
/** A file that the user has just taken. */
export const prepareNewMediaFile = createAction<NewMediaFile>('[PAGES]PREPARE_NEW_MEDIA_FILE');
export const uploadMediaFiles = createAction<NewMediaFile[]>('[PAGES]UPLOAD_MEDIA_FILES');
export const uploadFileToSession = createAction<FakePage>('UPLOAD_FILE_TO_SESSION');
/** One file can become several pages. */
export const addFilesSuccess = createAction<{newPageList: ServerPage[]; fakePageData: FakePage}>(
  '[PAGES]ADD_FILES_SUCCESS_LOG',
);
export const addFilesFailed = createAction<{
  isUploadCanceled: boolean;
  isUploadPostponed: boolean;
  fakePageData: FakePage;
  errorMessage?: string;
}>('[PAGES]ADD_FILES_FAILED_LOG');
/** The upload that is running, so that it can be followed and stopped. */
export const setFileUploaderId = createAction<string>('[PAGES]SET_FILE_UPLOADER_ID');
export const resetFileUploaderId = createAction('[PAGES]RESET_FILE_UPLOADER_ID');

// Changes of the list
/** Loads one page, new or changed, into the list. */
export const addContentPage = createAction<number>('ADD_CONTENT_PAGE');
export const addContentPageToState = createAction<ServerPage>('ADD_CONTENT_PAGE_TO_STATE');
export const renamePage = createAction<{pageId: number; pageName: string}>('[PAGES]RENAME_PAGE');
export const updatePageThumbnail = createAction<{pageId: number; thumbnailUrl: string}>(
  'UPDATE_PAGE_THUMBNAIL',
);
export const updatePageFolderId = createAction<{pageIds: number[]; folderId: number | null}>(
  '[PAGES]UPDATE_PAGE_FOLDER_ID',
);

// Deleting: what the user asks for, then what is done, then the service's part
export const deletePage = createAction<SessionPage>('[PAGES]DELETE_PAGE');
export const removeContentPage = createAction<{contentId: number; pageId: number}>(
  'REMOVE_CONTENT_PAGE',
);
export const removeContentPageFromState = createAction<number>('REMOVE_CONTENT_PAGE_FROM_STATE');
/** The service has kept them. */
export const returnContentPages = createAction<ContentPage[]>('[PAGES]RETURN_PAGES');
export const {
  request: removePageRequest,
  success: removePageSuccess,
  failed: removePageFailed,
} = createRequestActions<{pageId: number}>('REMOVE_PAGE');

// The page in the viewer
export const openPage = createAction<{pageId: number}>('[PAGES]OPEN_PAGE');

// Trash
export const {
  request: getDeletedMediaFoldersRequest,
  success: getDeletedMediaFoldersSuccess,
  failed: getDeletedMediaFoldersFailed,
} = createSessionReadActions<OfSession, ServerMediaFolder[]>('GET_DELETED_MEDIA_FOLDERS');
export const {
  request: getDeletedMediaPagesRequest,
  success: getDeletedMediaPagesSuccess,
  failed: getDeletedMediaPagesFailed,
} = createSessionReadActions<OfSession, ServerPage[]>('GET_DELETED_MEDIA_PAGES');
export const addDeletedMediaPage = createAction<ContentPage>('ADD_DELETED_MEDIA_PAGE');
/** A folder that somebody has just deleted. */
export const addDeletedMediaFolder = createAction<ContentFolder>('ADD_DELETED_MEDIA_FOLDER');
