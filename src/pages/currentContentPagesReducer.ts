import {createReducer} from '@reduxjs/toolkit';
import type {SessionPage} from '@/core/records/page';

/** The pages of the open session, or of the one that was open last. */
export type CurrentContentPagesState = {
  pages: {
    pageList: SessionPage[];
    initialized: boolean;
    isPagesRefreshing: boolean;
    fileUploaderId: string;
  };
};

const initialState: CurrentContentPagesState = {
  pages: {pageList: [], initialized: false, isPagesRefreshing: false, fileUploaderId: ''},
};

export const currentContentPagesReducer = createReducer(initialState, () => {});
