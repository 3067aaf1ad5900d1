import {createAction} from '@reduxjs/toolkit';
import {
  getDeletedMediaFoldersRequest,
  getDeletedMediaPagesRequest,
} from '@/core/actions/pageActions';
import type {ContentPage} from '@/core/records/page';

export const loadTrash = (contentId: number) => [
  getDeletedMediaFoldersRequest({contentId}),
  getDeletedMediaPagesRequest({contentId}),
];

export const removeDeletedMediaFolder = createAction<number>('REMOVE_DELETED_MEDIA_FOLDER');
/** Of the user with this id. */
export const restoreAllDeletedMediaFolders = createAction<number>(
  'RESTORE_ALL_DELETED_MEDIA_FOLDERS',
);
export const addDeletedMediaPages = createAction<ContentPage[]>('ADD_DELETED_MEDIA_PAGES');
export const removeDeletedMediaPage = createAction<number>('REMOVE_DELETED_MEDIA_PAGE');
export const removeDeletedMediaPages = createAction<number[]>('RESTORE_DELETED_MEDIA_PAGES');
/** All pages of the document that this one belongs to. */
export const removeDeletedPdfMediaPages = createAction<Pick<ContentPage, 'pdfURLOrigin'>>(
  'REMOVE_DELETED_PDF_MEDIA_PAGES',
);
/** Of the user with this id. */
export const restoreAllDeletedMediaPages = createAction<number>('RESTORE_ALL_DELETED_MEDIA_PAGES');
