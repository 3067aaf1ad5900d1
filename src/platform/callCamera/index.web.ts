import {getSentCamera} from '../conferencing/sentCamera';
import {keepPicked} from '../pictures/keepPicked.web';
import type {CallCamera} from './types';

const NO_ZOOM = 100;
const QUALITY = 0.92;
/** The longer and the shorter side of each resolution but the last, which is the camera's own. */
const sizes = [
  [640, 480],
  [1280, 720],
  [1920, 1080],
];

/** Browsers on phones can steer some cameras; the standard doesn't name it yet. */
type Capabilities = MediaTrackCapabilities & {zoom?: {min: number; max: number}; torch?: boolean};

const getTrack = () => getSentCamera()?.getTrack() ?? undefined;
const getCapabilities = () => (getTrack()?.getCapabilities?.() ?? {}) as Capabilities;

const drawPicture = async (track: MediaStreamTrack, resolutionId: number) => {
  const video = document.createElement('video');
  video.srcObject = new MediaStream([track]);
  video.muted = true;
  await video.play();
  const {videoWidth: width, videoHeight: height} = video;
  const [long, short] = sizes[resolutionId] ?? [width, height].sort((a, b) => b - a);
  const [widest, highest] = width > height ? [long, short] : [short, long];
  const scale = Math.min(1, widest / width, highest / height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height);
  video.srcObject = null;
  return new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
};

/** Browsers take the photo from the running picture. */
export const CallCameraView = () => null;

export const callCamera: CallCamera = {
  setup: onReady => onReady(),
  reset: () => undefined,

  setParams: async ({zoom, flash}) => {
    const able = getCapabilities();
    if ((zoom > 1 && !able.zoom) || (flash && !able.torch)) {
      throw new Error('The camera has no such zoom or light.');
    }
    const wanted: object = {
      ...(able.zoom && {zoom: able.zoom.min * zoom}),
      ...(able.torch && {torch: flash}),
    };
    if (Object.keys(wanted).length > 0) {
      await getTrack()?.applyConstraints({advanced: [wanted]});
    }
  },

  getMaxZoom: async () => {
    const {zoom} = getCapabilities();
    return zoom ? Math.round((NO_ZOOM * zoom.max) / zoom.min) : NO_ZOOM;
  },

  takePicture: async resolutionId => {
    const track = getTrack();
    const picture = track?.enabled ? await drawPicture(track, resolutionId) : null;
    return picture ? (await keepPicked(picture)).path : undefined;
  },
};
