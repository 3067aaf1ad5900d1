import {randomUUID} from 'node:crypto';
import {copyFileSync, mkdirSync} from 'node:fs';
import {join} from 'node:path';
import {fileURLToPath} from 'node:url';
import type {Device} from '../device';
import type {NativeLibrary} from '../host';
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

const picked = (device: Device, {allowsMultipleSelection, ...options}: Options) => {
  const chosen = device.pictures.splice(0, allowsMultipleSelection ? undefined : 1);
  return {
    canceled: chosen.length === 0,
    assets: chosen.length
      ? chosen.map(({path, mime, name, size}) => ({
          uri: path,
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

export const pictures: NativeLibrary = ({device, engine}) => {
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
    }
  }

  /** Nobody looks at the result, so the picture stays as it is. */
  const manipulate = (uri: string) => ({
    renderAsync: async () => ({saveAsync: async () => ({uri}), release: () => undefined}),
    release: () => undefined,
  });
  return {
    ExpoMediaLibraryNext: {Asset},
    ExpoImageManipulator: {manipulate},
    ExponentImagePicker: {
      getCameraPermissionsAsync: camera.check,
      requestCameraPermissionsAsync: camera.request,
      getMediaLibraryPermissionsAsync: gallery.check,
      requestMediaLibraryPermissionsAsync: gallery.request,
      launchCameraAsync: async (options: Options) => {
        needPermission(device, 'camera');
        if (device.isShortOfMemory) {
          // The camera still writes to where it was told to, but there is nobody to hear of it.
          const [picture] = device.pictures.splice(0, 1);
          const folder = join(device.folder, 'cache/ImagePicker');
          mkdirSync(folder, {recursive: true});
          copyFileSync(fileURLToPath(picture.path), join(folder, `${randomUUID()}.jpeg`));
          return new Promise(() => undefined);
        }
        return picked(device, {...options, preferredAssetRepresentationMode: 'compatible'});
      },
      launchImageLibraryAsync: async (options: Options) => picked(device, options),
      getPendingResultAsync: async () => null,
    },
  };
};
