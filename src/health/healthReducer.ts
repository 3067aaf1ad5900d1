import {createReducer} from '@reduxjs/toolkit';

export type HealthState = Record<string, unknown>;

const initialState: HealthState = {};

export const healthReducer = createReducer(initialState, () => {});
