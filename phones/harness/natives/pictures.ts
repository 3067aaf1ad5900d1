import type {Device} from '../device';
import type {NativeLibrary} from '../host';
import {permission} from './permissions';

type Options = {allowsMultipleSelection?: boolean; preferredAssetRepresentationMode?: string};

const picked = (device: Device, {allowsMultipleSelection}: Options) => {
  const chosen = device.pictures.splice(0, allowsMultipleSelection ? undefined : 1);
  return {
    canceled: chosen.length === 0,
    assets: chosen.length
      ? chosen.map(({path, mime, name, size}) => ({
          uri: path,
          mimeType: mime,
          fileName: name,
          fileSize: size,
          type: mime.split('/')[0],
          width: 40,
          height: 30,
        }))
      : null,
  };
};

export const pictures: NativeLibrary = ({device}) => {
  const camera = permission(device, 'camera');
  const gallery = permission(device, 'gallery');
  return {
    ExponentImagePicker: {
      getCameraPermissionsAsync: camera.check,
      requestCameraPermissionsAsync: camera.request,
      getMediaLibraryPermissionsAsync: gallery.check,
      requestMediaLibraryPermissionsAsync: gallery.request,
      launchCameraAsync: async (options: Options) => picked(device, options),
      launchImageLibraryAsync: async (options: Options) => picked(device, options),
      getPendingResultAsync: async () => null,
    },
  };
};
