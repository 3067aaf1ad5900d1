import {createReducer} from '@reduxjs/toolkit';

export type CurrentContentPagesState = Record<string, unknown>;

const initialState: CurrentContentPagesState = {};

export const currentContentPagesReducer = createReducer(initialState, () => {});
