import {createReducer} from '@reduxjs/toolkit';

export type ThemeState = Record<string, unknown>;

const initialState: ThemeState = {};

export const themeReducer = createReducer(initialState, () => {});
