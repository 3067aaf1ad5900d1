import {createAction} from '@reduxjs/toolkit';

/** Opens the page's session, and in it the page's folder with the page in view. */
export const navigateToMediaPage = createAction<{
  pageId: number;
  contentId: number;
  folderId: number | null;
}>('NAVIGATE_TO_MEDIA_PAGE');
