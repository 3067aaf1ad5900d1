import {createReducer} from '@reduxjs/toolkit';

export type CurrentContentMessagesState = Record<string, unknown>;

const initialState: CurrentContentMessagesState = {};

export const currentContentMessagesReducer = createReducer(initialState, () => {});
