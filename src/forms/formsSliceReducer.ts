import {createReducer} from '@reduxjs/toolkit';

export type FormsState = Record<string, unknown>;

const initialState: FormsState = {};

export const formsSliceReducer = createReducer(initialState, () => {});
