import {cameraStyle} from './cameraStyle.web';
import type {PictureError} from './types';

const QUALITY = 0.92;

const openStream = async (isFront: boolean, isFilm: boolean) => {
  try {
    return await navigator.mediaDevices.getUserMedia({
      video: {facingMode: isFront ? 'user' : 'environment', width: {ideal: 1920}},
      audio: isFilm,
    });
  } catch (error) {
    const {name} = error as DOMException;
    const failure: PictureError = new Error(`The camera cannot be opened: ${name}`);
    failure.isPermissionMissing = name === 'NotAllowedError';
    throw failure;
  }
};

const toPicture = (video: HTMLVideoElement) => {
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
};

/** Films until it is told to stop, and gives the film then. */
const startFilming = (stream: MediaStream) => {
  const type = ['video/webm', 'video/mp4'].find(MediaRecorder.isTypeSupported);
  const recorder = new MediaRecorder(stream, {mimeType: type});
  const parts: Blob[] = [];
  recorder.ondataavailable = ({data}) => parts.push(data);
  recorder.start();
  return () =>
    new Promise<Blob>(resolve => {
      recorder.onstop = () => resolve(new Blob(parts, {type}));
      recorder.stop();
    });
};

const makeButton = (label: string, className: string) => {
  const button = document.createElement('button');
  button.type = 'button';
  button.className = className;
  button.textContent = label;
  return button;
};

/** A phone's camera in small: what it sees, a shutter, and a look at what was taken before it counts. */
export const openCamera = async (isFront: boolean, isFilm: boolean): Promise<Blob | null> => {
  const stream = await openStream(isFront, isFilm);

  const dialog = document.createElement('dialog');
  dialog.className = 'phone-camera';
  dialog.setAttribute('aria-label', 'Camera');
  const style = document.createElement('style');
  style.textContent = cameraStyle;
  const video = document.createElement('video');
  video.autoplay = true;
  video.muted = true;
  video.playsInline = true;
  video.srcObject = stream;
  video.classList.toggle('is-mirrored', isFront);
  const preview = document.createElement(isFilm ? 'video' : 'img');
  preview.setAttribute('aria-label', isFilm ? 'The film taken' : 'The picture taken');
  if (preview instanceof HTMLVideoElement) {
    preview.controls = true;
  }
  const cancel = makeButton('Cancel', 'is-text');
  const shutter = makeButton('', 'is-shutter');
  const nameShutter = (name: string) => shutter.setAttribute('aria-label', name);
  // The first picture takes a moment; a press before it would do nothing.
  shutter.disabled = true;
  video.onloadeddata = () => {
    shutter.disabled = false;
    shutter.focus();
  };
  const retake = makeButton('Retake', 'is-text');
  const use = makeButton(isFilm ? 'Use video' : 'Use photo', 'is-text');
  const bar = document.createElement('div');
  dialog.append(style, video, preview, bar);

  let taken: Blob | null = null;
  let stopFilming: (() => Promise<Blob>) | undefined;
  const showLive = () => {
    taken = null;
    stopFilming = undefined;
    nameShutter(isFilm ? 'Start filming' : 'Take picture');
    shutter.classList.remove('is-filming');
    URL.revokeObjectURL(preview.src);
    preview.hidden = true;
    video.hidden = false;
    bar.replaceChildren(cancel, shutter, document.createElement('span'));
    shutter.focus();
  };
  const showTaken = (picture: Blob) => {
    taken = picture;
    preview.src = URL.createObjectURL(picture);
    preview.hidden = false;
    video.hidden = true;
    bar.replaceChildren(retake, use);
    use.focus();
  };

  document.body.append(dialog);
  dialog.showModal();
  showLive();
  return new Promise(resolve => {
    shutter.onclick = async () => {
      if (isFilm && !stopFilming) {
        stopFilming = startFilming(stream);
        nameShutter('Stop filming');
        shutter.classList.add('is-filming');
        return;
      }
      const picture = await (stopFilming?.() ?? toPicture(video));
      if (picture && dialog.open) {
        showTaken(picture);
      }
    };
    retake.onclick = showLive;
    cancel.onclick = () => dialog.close();
    use.onclick = () => dialog.close('used');
    dialog.onclose = () => {
      for (const track of stream.getTracks()) {
        track.stop();
      }
      URL.revokeObjectURL(preview.src);
      dialog.remove();
      resolve(dialog.returnValue === 'used' ? taken : null);
    };
  });
};
