import {log} from '@/core/logging/log';
import {callCamera} from '@/platform/callCamera';

// The camera that feeds the call

/** Tells when the camera can be steered. */
export const setupCameraModule = (onReady: () => void) => {
  log('ApiCalls setupVideoControll');
  callCamera.setup(onReady);
};

export const resetCameraModule = () => callCamera.reset();

/** Fails where the camera has no such zoom or light. Store and tell others of it only when it has worked. */
export const setupCameraParams = (zoom: number, flash: boolean) =>
  callCamera.setParams({zoom, flash});

/** In percent: 400 is four times. */
export const getMaxZoom = () => callCamera.getMaxZoom();

/**
 * Gives the path of the photo, or nothing when there is none. `resolutionId`: see `resolutionTypes`. With
 * the signal the camera stays as its user has switched it meanwhile.
 */
export const takeSnapshot = (resolutionId: number, signal: AbortSignal) => {
  log('ApiCalls takeSnapshot');
  return callCamera.takePicture(resolutionId, signal);
};
