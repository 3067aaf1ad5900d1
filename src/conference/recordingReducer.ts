import {createReducer} from '@reduxjs/toolkit';

export type RecordingState = Record<string, unknown>;

const initialState: RecordingState = {};

export const currentContentRecordingReducer = createReducer(initialState, () => {});
