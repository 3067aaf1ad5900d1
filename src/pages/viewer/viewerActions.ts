import {createAction} from '@reduxjs/toolkit';
import type {OpenedPage} from './openedPage';

/** The viewer has its page. `openPage` is what asks for one. */
export const setOpenedPage = createAction<{selectedPage: OpenedPage}>('[PAGES]SET_OPENED_PAGE');
export const closePage = createAction('[PAGES]CLOSE_PAGE');
