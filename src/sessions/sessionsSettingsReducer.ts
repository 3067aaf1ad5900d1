import {createReducer} from '@reduxjs/toolkit';

export type SessionsSettingsState = Record<string, unknown>;

const initialState: SessionsSettingsState = {};

export const sessionsSettingsReducer = createReducer(initialState, () => {});
