import {createReducer} from '@reduxjs/toolkit';

/** A form of the open session. */
export type ContentForm = {
  contentFormId: number;
  formName: string;
  /** One of `formViewModeTypes`. */
  formViewMode: number;
  /** Taken off by the user; the service hasn't confirmed it yet. */
  isLocallyDeleted?: boolean;
};

export type FormsState = {formList: {list: ContentForm[]}};

const initialState: FormsState = {formList: {list: []}};

export const formsSliceReducer = createReducer(initialState, () => {});
