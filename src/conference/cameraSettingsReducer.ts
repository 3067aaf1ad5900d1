import {createReducer} from '@reduxjs/toolkit';

export type CameraSettingsState = Record<string, unknown>;

const initialState: CameraSettingsState = {};

export const cameraSettingsReducer = createReducer(initialState, () => {});
