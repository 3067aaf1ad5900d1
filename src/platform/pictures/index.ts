import {getDocumentAsync} from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import {Platform} from 'react-native';
import {files} from '../files';
import {keepAwake} from '../keepAwake';
import {drawUpright} from '../uprightPicture';
import {awaitFiles, cameraFiles, takeOriginal, toCapture} from './cameraFiles';
import type {PickedFile, PictureError, Pictures} from './types';

const MEDIA_TYPES: Record<string, ImagePicker.MediaType[]> = {
  images: ['images'],
  videos: ['videos'],
  any: ['images', 'videos'],
};

const toPicked = (asset: ImagePicker.ImagePickerAsset): PickedFile => ({
  path: asset.uri,
  mime: asset.mimeType ?? (asset.type === 'video' ? 'video/mp4' : 'image/jpeg'),
  name: asset.fileName ?? undefined,
});

let openPickers = 0;
let lastPicker = 0;

const inPicker = async <Result>(pick: () => Promise<Result>) => {
  openPickers += 1;
  lastPicker += 1;
  try {
    return await pick();
  } finally {
    openPickers -= 1;
  }
};

/**
 * When one of many files can't be read, the copies of the others stay. An iPhone keeps them as long as the app runs,
 * and each new try would fill it further.
 */
const pickAll = async (options: ImagePicker.ImagePickerOptions) => {
  const newFiles = awaitFiles();
  const isFirst = openPickers === 1;
  const picker = lastPicker;
  try {
    return await ImagePicker.launchImageLibraryAsync(options);
  } catch (error) {
    // What was taken or picked beside it may still lie there.
    if (isFirst && picker === lastPicker) {
      for (const file of newFiles()) {
        file.delete();
      }
    }
    throw error;
  }
};

const mayNotUseCamera = () => {
  const error: PictureError = new Error('The camera may not be used');
  error.isPermissionMissing = true;
  return error;
};

const openCamera = async (options: ImagePicker.ImagePickerOptions) => {
  const {granted} = await ImagePicker.requestCameraPermissionsAsync();
  if (!granted) {
    throw mayNotUseCamera();
  }
  try {
    return await takeOriginal(async () => {
      const {assets} = await inPicker(() =>
        ImagePicker.launchCameraAsync({
          // An iPhone may show it as a card, and a finger that pulls that down ends a film for nothing.
          presentationStyle: ImagePicker.UIImagePickerPresentationStyle.FULL_SCREEN,
          ...options,
        }),
      );
      return assets ? toPicked(assets[0]) : null;
    });
  } catch (error) {
    // Up to Android 9 the camera also needs the storage, and asks for it by itself.
    const {code} = error as {code?: string};
    throw code === 'ERR_USER_REJECTED_PERMISSIONS' ? mayNotUseCamera() : error;
  }
};

/**
 * Only phones can show the format in which some of them save photos. An iPhone hands over another one
 * by itself; on Android the picture is drawn anew.
 */
const toReadable = async (file: PickedFile): Promise<PickedFile> => {
  if (!/^image\/hei[cf]/.test(file.mime)) {
    return file;
  }
  try {
    const path = await drawUpright(file.path);
    const name = file.name?.replace(/(\.[^.]*)?$/, '.jpg');
    return {path, mime: 'image/jpeg', name};
  } catch (error) {
    console.warn('A picture stays in the format of the phone', error);
    return file;
  }
};

/**
 * An iPhone's camera gives bare pixels. Kept at 1, a photo looks the same, but is three times as large.
 * Android keeps the camera's own file, and only at 1.
 */
const PHOTO_QUALITY = Platform.OS === 'ios' ? 0.9 : 1;

const DAY = 86_400;
const FILM = 'film';

export const pictures: Pictures = {
  isHandingOver: () => Platform.OS === 'android' && openPickers > 0,

  takePicture: ({isFrontCamera} = {}) =>
    openCamera({
      mediaTypes: 'images',
      quality: PHOTO_QUALITY,
      cameraType: isFrontCamera ? ImagePicker.CameraType.front : ImagePicker.CameraType.back,
    }),

  takeVideo: async () => {
    // An iPhone has one switch for the whole app: an upload that ends meanwhile would let the screen go dark, and the
    // film with it.
    keepAwake.activate(FILM);
    try {
      return await openCamera({
        mediaTypes: 'videos',
        videoMaxDuration: DAY,
        videoQuality: ImagePicker.UIImagePickerControllerQualityType.High,
      });
    } finally {
      keepAwake.deactivate(FILM);
    }
  },

  findLeftCapture: async since => {
    const [capture] = cameraFiles()
      // A phone's disk may note only the second in which a file was written.
      .filter(({size, lastModified}) => size > 0 && (lastModified ?? 0) > since - 1000)
      // It may have ended while the picker copied the file.
      .sort((one, other) => other.size - one.size);
    return capture ? toCapture(capture) : null;
  },

  pickDocument: async mime => {
    // A copy, or the file could be gone by the time it is sent. Android's picker makes it on the thread that
    // draws: the whole app would stand still while a plan comes from the cloud.
    const isCopied = Platform.OS !== 'android';
    const {assets} = await getDocumentAsync({type: mime, copyToCacheDirectory: isCopied});
    const [file] = assets ?? [];
    if (!file) {
      return null;
    }
    let path = file.uri;
    if (!isCopied) {
      path = `${files.cachePath}/DocumentPicker/${Date.now()}.${mime.split('/')[1]}`;
      await files.copy(file.uri, path);
    }
    return {path, mime: file.mimeType ?? mime, name: file.name};
  },

  pickFromGallery: async ({multiple = false, mediaType = 'any'} = {}) => {
    const options: ImagePicker.ImagePickerOptions = {
      mediaTypes: MEDIA_TYPES[mediaType],
      allowsMultipleSelection: multiple,
      preferredAssetRepresentationMode:
        ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
      shouldDownloadFromNetwork: true,
    };
    const {assets} = await inPicker(() => pickAll(options));
    const picked: PickedFile[] = [];
    // One after the other: each takes a photo's worth of memory.
    for (const asset of assets ?? []) {
      picked.push(await toReadable(toPicked(asset)));
    }
    return assets ? picked : null;
  },
};
