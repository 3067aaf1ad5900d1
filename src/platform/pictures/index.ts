import {getDocumentAsync} from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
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
  size: asset.fileSize,
});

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
    const {assets} = await ImagePicker.launchCameraAsync(options);
    return assets ? toPicked(assets[0]) : null;
  } catch (error) {
    // Up to Android 9 the camera also needs the storage, and asks for it by itself.
    const {code} = error as {code?: string};
    throw code === 'ERR_USER_REJECTED_PERMISSIONS' ? mayNotUseCamera() : error;
  }
};

const DAY = 86_400;

export const pictures: Pictures = {
  takePicture: ({isFrontCamera} = {}) =>
    openCamera({
      mediaTypes: 'images',
      cameraType: isFrontCamera ? ImagePicker.CameraType.front : ImagePicker.CameraType.back,
    }),

  takeVideo: () =>
    openCamera({
      mediaTypes: 'videos',
      videoMaxDuration: DAY,
      videoQuality: ImagePicker.UIImagePickerControllerQualityType.High,
    }),

  pickDocument: async mime => {
    // A copy, or the file could be gone by the time it is sent.
    const {assets} = await getDocumentAsync({type: mime, copyToCacheDirectory: true});
    const [file] = assets ?? [];
    return file
      ? {path: file.uri, mime: file.mimeType ?? mime, name: file.name, size: file.size}
      : null;
  },

  pickFromGallery: async ({multiple = false, mediaType = 'any'} = {}) => {
    const {assets} = await ImagePicker.launchImageLibraryAsync({
      mediaTypes: MEDIA_TYPES[mediaType],
      allowsMultipleSelection: multiple,
      // An iPhone's own format can't be shown anywhere else.
      preferredAssetRepresentationMode:
        ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
      shouldDownloadFromNetwork: true,
    });
    return assets ? assets.map(toPicked) : null;
  },
};
