import {randomUUID} from 'node:crypto';
import {copyFileSync, mkdirSync, writeFileSync} from 'node:fs';
import {dirname, extname, join} from 'node:path';
import {fileURLToPath, pathToFileURL} from 'node:url';
import type {Device} from '../device';
import type {Host, NativeLibrary} from '../host';
import {needPermission, permission} from './permissions';

type Options = {allowsMultipleSelection?: boolean; preferredAssetRepresentationMode?: string};

/**
 * An iPhone's gallery gives its own format, unless it is told that others must read it too. Android
 * gives what the picture was saved in.
 */
const formatIn = (device: Device, mime: string, mode?: string) => {
  if (device.system === 'android' || !mime.startsWith('image/')) {
    return mime;
  }
  return mode === 'compatible' ? 'image/jpeg' : 'image/heic';
};

const imagePickerFolder = ({folder}: Device) => {
  const path = join(folder, 'cache/ImagePicker');
  mkdirSync(path, {recursive: true});
  return path;
};

/** The pickers put a copy of each file aside for the app, and leave it there when a later one can't be read. */
const picked = (device: Device, {allowsMultipleSelection, ...options}: Options) => {
  const chosen = device.pictures.splice(0, allowsMultipleSelection ? device.pictures.length : 1);
  const copy = (path: string) => {
    const target = join(imagePickerFolder(device), `${randomUUID()}${extname(path)}`);
    copyFileSync(fileURLToPath(path), target);
    return pathToFileURL(target).href;
  };
  return {
    canceled: chosen.length === 0,
    assets: chosen.length
      ? chosen.map(({path, mime, name, size}) => ({
          uri: copy(path),
          mimeType: formatIn(device, mime, options.preferredAssetRepresentationMode),
          fileName: name,
          fileSize: size,
          type: mime.split('/')[0],
          width: 40,
          height: 30,
        }))
      : null,
  };
};

/**
 * Android's camera is another app, and writes to where the app's own screen tells it to. The picker copies its own file,
 * which stays empty, and finds no film in that.
 */
const captureOnAndroid = async ({device}: Host) => {
  const [picture] = device.pictures.splice(0, 1);
  const name = `${randomUUID()}${extname(picture?.name ?? 'none.jpg')}`;
  const target = join(device.folder, 'documents/ImagePicker', name);
  mkdirSync(dirname(target), {recursive: true});
  writeFileSync(target, '');
  device.changeState('background');
  if (!picture) {
    device.changeState('active');
    return {canceled: true, assets: null};
  }
  copyFileSync(fileURLToPath(picture.path), target);
  if (device.isShortOfMemory) {
    return new Promise(() => undefined);
  }
  device.changeState('active');
  const copy = join(imagePickerFolder(device), name);
  writeFileSync(copy, '');
  const [type] = picture.mime.split('/');
  if (type === 'video') {
    throw new Error('java.lang.RuntimeException: setDataSource failed');
  }
  const uri = pathToFileURL(copy).href;
  return {canceled: false, assets: [{uri, mimeType: picture.mime, type, width: -1, height: -1}]};
};

/** Until its user accepts a film, it lies among the things that an iPhone's app needs for a moment. */
const filmUnaccepted = (device: Device) => {
  const [film] = device.pictures.splice(0, 1);
  mkdirSync(join(device.folder, 'tmp'), {recursive: true});
  copyFileSync(fileURLToPath(film.path), join(device.folder, 'tmp', `${randomUUID()}.MOV`));
  return new Promise(() => undefined);
};

export const pictures: NativeLibrary = host => {
  const {device, engine, coverAll} = host;
  const camera = permission(device, 'camera');
  const gallery = permission(device, 'gallery');
  const {SharedObject} = engine.global.expo as {SharedObject: new () => object};

  class Asset extends SharedObject {
    static async create(path: string) {
      // Android lets each app add to the gallery.
      if (device.system === 'ios') {
        needPermission(device, 'gallery');
      }
      device.gallery.push(path);
      return {id: path};
    }
  }

  /** Nobody looks at the result, so it is a copy of the picture. */
  const manipulate = (uri: string) => {
    const saveAsync = async () => {
      const copy = join(device.folder, 'cache/ImageManipulator', `${randomUUID()}.jpg`);
      mkdirSync(dirname(copy), {recursive: true});
      copyFileSync(fileURLToPath(uri), copy);
      return {uri: pathToFileURL(copy).href};
    };
    return {
      renderAsync: async () => ({saveAsync, release: () => undefined}),
      release: () => undefined,
    };
  };
  let isPickerOpen = false;
  /** Android's picker takes any other call for one that the user has cancelled. */
  const inPicker = async <Answer>(pick: () => Promise<Answer>) => {
    if (device.system === 'ios') {
      // What was picked is handed over while the picker leaves.
      coverAll()();
      return pick();
    }
    if (isPickerOpen) {
      return {canceled: true, assets: null};
    }
    isPickerOpen = true;
    try {
      return await pick();
    } finally {
      isPickerOpen = false;
    }
  };
  return {
    ExpoMediaLibraryNext: {Asset},
    ExpoImageManipulator: {manipulate},
    ExpoDocumentPicker: {
      getDocumentAsync: async ({copyToCacheDirectory}: {copyToCacheDirectory: boolean}) => {
        const [document] = device.pictures.splice(0, 1);
        if (!document) {
          return {canceled: true, assets: null};
        }
        const {path, mime, name, size} = document;
        const uri = copyToCacheDirectory ? device.addressOf(`cache/${randomUUID()}.pdf`) : path;
        if (uri !== path) {
          copyFileSync(fileURLToPath(path), fileURLToPath(uri));
        }
        return {canceled: false, assets: [{uri, name, size, mimeType: mime, lastModified: 0}]};
      },
    },
    ExponentImagePicker: {
      getCameraPermissionsAsync: camera.check,
      requestCameraPermissionsAsync: camera.request,
      getMediaLibraryPermissionsAsync: gallery.check,
      requestMediaLibraryPermissionsAsync: gallery.request,
      launchCameraAsync: async (options: Options) => {
        needPermission(device, 'camera');
        if (device.system === 'android') {
          return inPicker(() => captureOnAndroid(host));
        }
        if (device.isShortOfMemory) {
          return filmUnaccepted(device);
        }
        return inPicker(async () =>
          picked(device, {...options, preferredAssetRepresentationMode: 'compatible'}),
        );
      },
      launchImageLibraryAsync: (options: Options) =>
        inPicker(async () => {
          const answer = picked(device, options);
          await device.download();
          return answer;
        }),
      getPendingResultAsync: async () => null,
    },
  };
};
