import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {
  setCameraFacingMode,
  setCameraMaxZoom,
  setCameraSettings,
} from '@/core/actions/conferenceActions';
import {closeSessionSuccess} from '@/core/actions/sessionActions';
import {type CameraFacingMode, defaultZoomValue} from '@/core/records/call';

type CameraSettingsState = {
  flash: boolean;
  /** A factor: 1 is no zoom. */
  zoom: number;
  /** In percent; 0 while it isn't known. */
  maxZoom: number;
  facingMode?: CameraFacingMode;
};

const initialState: CameraSettingsState = {flash: false, zoom: defaultZoomValue, maxZoom: 0};

/** The phone's own camera during a call. */
export const cameraSettingsReducer = createReducer(initialState, builder => {
  builder
    .addCase(setCameraSettings, (state, {payload: {zoom, flash}}) => ({...state, zoom, flash}))
    .addCase(setCameraMaxZoom, (state, {payload}) => ({...state, maxZoom: payload}))
    .addCase(setCameraFacingMode, (state, {payload}) => ({...state, facingMode: payload}))
    .addCase(closeSessionSuccess, () => initialState)
    .addCase(resetAppData, () => initialState);
});
