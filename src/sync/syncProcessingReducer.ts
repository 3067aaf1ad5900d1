import {createReducer} from '@reduxjs/toolkit';

export type SyncProcessingState = Record<string, unknown>;

const initialState: SyncProcessingState = {};

export const syncProcessingReducer = createReducer(initialState, () => {});
