import {createReducer} from '@reduxjs/toolkit';

export type AppPrerequisitesState = Record<string, unknown>;

const initialState: AppPrerequisitesState = {};

export const appPrerequisitesReducer = createReducer(initialState, () => {});
