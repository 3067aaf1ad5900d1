import {createReducer} from '@reduxjs/toolkit';

export type TrackingMapState = Record<string, unknown>;

const initialState: TrackingMapState = {};

export const trackingMapReducer = createReducer(initialState, () => {});
