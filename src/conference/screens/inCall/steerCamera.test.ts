import {joinSessionConference} from '@/core/actions/sessionActions';
import {startStore} from '@/testing/startStore';
import {setupCameraParams} from '../../devices/cameraModule';
import {steerCamera, switchFlash, zoomIn, zoomOut} from './steerCamera';

jest.mock('../../devices/cameraModule', () => ({setupCameraParams: jest.fn()}));
const mockTold = jest.fn();
jest.mock('@/core/services', () => ({
  signalR: {
    updateZoomingValue: (...args: unknown[]) => mockTold('zoom', ...args),
    updateFlashToggleValue: (...args: unknown[]) => mockTold('flash', ...args),
  },
}));
const camera = jest.mocked(setupCameraParams);

const startCall = (maxZoom: number, isSnapshotMaking = false) => {
  const store = startStore({
    state: {session: {content: {contentId: 5}, isSnapshotMaking}, cameraSettings: {maxZoom}},
  });
  store.dispatch(joinSessionConference());
  return store;
};

beforeEach(() => {
  mockTold.mockReset();
  camera.mockReset();
});

it('zooms by fifths up to what the camera can do, and back', async () => {
  const store = startCall(140);
  for (const step of [zoomOut, zoomIn, zoomIn, zoomIn, zoomOut]) {
    await steerCamera(store, step);
  }
  expect(mockTold.mock.calls).toEqual([
    ['zoom', 5, 7, 1.2, 140],
    ['zoom', 5, 7, 1.4, 140],
    ['zoom', 5, 7, 1.2, 140],
  ]);
  expect(camera.mock.calls).toEqual([
    [1.2, false],
    [1.4, false],
    [1.2, false],
  ]);
});

it('tells of the light only when it burns', async () => {
  const store = startCall(100);
  camera.mockRejectedValueOnce(new Error('no light'));
  await expect(steerCamera(store, switchFlash(true))).rejects.toThrow();
  expect(store.getState().cameraSettings.flash).toBe(false);
  expect(mockTold).not.toHaveBeenCalled();

  await steerCamera(store, switchFlash(true));
  expect(store.getState().cameraSettings.flash).toBe(true);
  expect(mockTold.mock.calls).toEqual([['flash', 5, 7, true]]);
});

it('leaves the camera alone while it takes a photo', async () => {
  await steerCamera(startCall(400, true), zoomIn);
  expect(camera).not.toHaveBeenCalled();
});
