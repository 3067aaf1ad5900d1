import {CameraView} from 'expo-camera';
import {useRef, useSyncExternalStore} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {getSentCamera} from '../conferencing/sentCamera';
import type {CallCamera} from './types';

const NO_ZOOM = 100;
const LONGEST_PHOTO = 10_000;
/** A camera that has just begun knows neither the light nor the distance. */
const FIRST_LOOK = 1000;
/** Without a size the camera takes its largest. */
const sizes = ['640x480', '1280x720', '1920x1080'];

type Photo = {
  size?: string;
  facing: 'front' | 'back';
  settle: (path?: string) => void;
};

let photo: Photo | undefined;
const listeners = new Set<() => void>();

const setPhoto = (next?: Photo) => {
  photo = next;
  for (const listener of listeners) {
    listener();
  }
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** An iPhone cuts the photo to the shape of the view, so this is the camera's own, in points. */
const getShape = (size: string | undefined, isWide: boolean) => {
  const [long, short] = size === '1280x720' || size === '1920x1080' ? [16, 9] : [4, 3];
  return isWide ? {width: long, height: short} : {width: short, height: long};
};

/** The system gives photos only to a camera that is on the screen: a few points of it are enough. */
export const CallCameraView = () => {
  const wanted = useSyncExternalStore(subscribe, () => photo);
  const {width, height} = useWindowDimensions();
  const camera = useRef<CameraView>(null);
  if (!wanted) {
    return null;
  }
  const {size, facing, settle} = wanted;
  const take = async () => {
    await new Promise(resolve => setTimeout(resolve, FIRST_LOOK));
    const taken = await camera.current?.takePictureAsync({quality: 0.9, shutterSound: false});
    settle(taken?.uri);
  };
  return (
    <CameraView
      ref={camera}
      // The microphone belongs to the call.
      mute
      facing={facing}
      pictureSize={size}
      animateShutter={false}
      style={[styles.behind, getShape(size, width > height)]}
      onCameraReady={() => void take().catch(() => settle())}
      onMountError={() => settle()}
    />
  );
};

/**
 * The phones' library for calls has neither zoom, light nor photos. For a photo it lets the camera go for a
 * moment, and the others see it switched off.
 */
export const callCamera: CallCamera = {
  setup: onReady => onReady(),
  reset: () => undefined,

  setParams: async ({zoom, flash}) => {
    if (zoom > 1 || flash) {
      throw new Error('The camera has no zoom and no light during a call.');
    }
  },

  getMaxZoom: async () => NO_ZOOM,

  takePicture: async (resolutionId, signal) => {
    const camera = getSentCamera();
    if (!camera || camera.isMuted() || photo) {
      return undefined;
    }
    const isFront = camera.getTrack()?.getSettings().facingMode === 'user';
    await camera.mute();
    try {
      return await new Promise<string | undefined>(settle => {
        signal.addEventListener('abort', () => settle(undefined));
        setTimeout(settle, LONGEST_PHOTO);
        setPhoto({size: sizes[resolutionId], facing: isFront ? 'front' : 'back', settle});
      });
    } finally {
      setPhoto();
      if (!signal.aborted) {
        // The photo is there whatever becomes of the picture.
        await camera.unmute().catch(failure => console.warn('The camera stays off', failure));
      }
    }
  },
};

const styles = StyleSheet.create({behind: {position: 'absolute'}});
