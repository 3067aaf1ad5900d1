import {keepPicked} from './keepPicked.web';
import type {Pictures} from './types';

const ACCEPTED = {images: 'image/*', videos: 'video/*', any: 'image/*,video/*'};

const chooseFiles = (accept: string, multiple: boolean) =>
  new Promise<File[]>(resolve => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.multiple = multiple;
    input.hidden = true;
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.onchange = finish;
    input.oncancel = finish;
    // Some browsers forget an input that isn't part of the page, and with it the answer.
    document.body.append(input);
    input.click();
  });

export const pictures: Pictures = {
  takePicture: async ({isFrontCamera = false} = {}) => {
    // Few users take a picture in a session, so the camera's dialog is loaded when one does.
    const {openCamera} = await import('./cameraDialog.web');
    const picture = await openCamera(isFrontCamera);
    return picture && keepPicked(picture);
  },

  pickFromGallery: async ({multiple = false, mediaType = 'any'} = {}) => {
    const chosen = await chooseFiles(ACCEPTED[mediaType], multiple);
    return chosen.length > 0 ? Promise.all(chosen.map(file => keepPicked(file, file.name))) : null;
  },
};
