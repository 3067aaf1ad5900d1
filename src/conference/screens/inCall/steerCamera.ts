import type {Dispatch, UnknownAction} from '@reduxjs/toolkit';
import {setCameraSettings} from '@/core/actions/conferenceActions';
import {defaultZoomValue, zoomStep} from '@/core/records/call';
import {cameraSettingsSelector} from '@/core/selectors/conferenceSelectors';
import {
  contentSelector,
  isSnapshotMakingSelector,
  isStartedContentSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {setupCameraParams} from '../../devices/cameraModule';

type CameraSettings = RootState['cameraSettings'];

type Store = {getState: () => RootState; dispatch: Dispatch<UnknownAction>};

export type CameraStep = {
  /** Null where the camera can't go any further. */
  toSettings: (settings: CameraSettings) => {zoom: number; flash: boolean} | null;
  tell: (contentId: number, userId: number, settings: CameraSettings) => void;
};

const toTenths = (zoom: number) => Math.round(zoom * 10) / 10;

const tellZoom: CameraStep['tell'] = (contentId, userId, {zoom, maxZoom}) =>
  void signalR.updateZoomingValue(contentId, userId, zoom, maxZoom);

export const zoomIn: CameraStep = {
  toSettings: ({zoom, flash, maxZoom}) => {
    const larger = toTenths(zoom + zoomStep);
    return larger > maxZoom / 100 ? null : {zoom: larger, flash};
  },
  tell: tellZoom,
};

export const zoomOut: CameraStep = {
  toSettings: ({zoom, flash}) =>
    zoom > defaultZoomValue ? {zoom: toTenths(zoom - zoomStep), flash} : null,
  tell: tellZoom,
};

export const switchFlash = (wanted: boolean): CameraStep => ({
  toSettings: ({zoom}) => ({zoom, flash: wanted}),
  tell: (contentId, userId, {flash}) =>
    void signalR.updateFlashToggleValue(contentId, userId, flash),
});

/**
 * Does to this phone's camera what the presenter asks. Nobody hears of new settings before the camera has
 * taken them.
 */
export const steerCamera = async ({getState, dispatch}: Store, {toSettings, tell}: CameraStep) => {
  const state = getState();
  const contentId = contentSelector(state)?.contentId;
  const userId = currentUserIdSelector(state);
  const settings = toSettings(cameraSettingsSelector(state));
  const isFree = isStartedContentSelector(state) && !isSnapshotMakingSelector(state);
  if (!settings || !isFree || contentId === undefined || userId === undefined) {
    return;
  }
  await setupCameraParams(settings.zoom, settings.flash);
  dispatch(setCameraSettings(settings));
  tell(contentId, userId, cameraSettingsSelector(getState()));
};
