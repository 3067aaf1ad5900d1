import {createReducer} from '@reduxjs/toolkit';
import type {ContentForm} from '@/core/records/form';

export type FormsState = {formList: {list: ContentForm[]}};

const initialState: FormsState = {formList: {list: []}};

export const formsSliceReducer = createReducer(initialState, () => {});
