import {createReducer} from '@reduxjs/toolkit';

export type SessionsState = Record<string, unknown>;

const initialState: SessionsState = {};

export const sessionsReducer = createReducer(initialState, () => {});
