import {openCamera} from './cameraDialog.web';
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

const capture = async (isFront: boolean, isFilm: boolean) => {
  const taken = await openCamera(isFront, isFilm);
  return taken && keepPicked(taken);
};

export const pictures: Pictures = {
  isHandingOver: () => false,

  takePicture: ({isFrontCamera = false} = {}) => capture(isFrontCamera, false),
  takeVideo: () => capture(false, true),

  // The camera's dialog is part of the page, and goes with it.
  findLeftCapture: async () => null,

  pickDocument: async mime => {
    const [file] = await chooseFiles(mime, false);
    return file ? keepPicked(file, file.name) : null;
  },

  pickFromGallery: async ({multiple = false, mediaType = 'any'} = {}) => {
    const chosen = await chooseFiles(ACCEPTED[mediaType], multiple);
    return chosen.length > 0 ? Promise.all(chosen.map(file => keepPicked(file, file.name))) : null;
  },
};
