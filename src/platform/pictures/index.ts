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

export const pictures: Pictures = {
  takePicture: async ({isFrontCamera} = {}) => {
    const {granted} = await ImagePicker.requestCameraPermissionsAsync();
    if (!granted) {
      const error: PictureError = new Error('The camera may not be used');
      error.isPermissionMissing = true;
      throw error;
    }
    const {assets} = await ImagePicker.launchCameraAsync({
      mediaTypes: 'images',
      cameraType: isFrontCamera ? ImagePicker.CameraType.front : ImagePicker.CameraType.back,
    });
    return assets ? toPicked(assets[0]) : null;
  },

  pickFromGallery: async ({multiple = false, mediaType = 'any'} = {}) => {
    const {assets} = await ImagePicker.launchImageLibraryAsync({
      mediaTypes: MEDIA_TYPES[mediaType],
      allowsMultipleSelection: multiple,
    });
    return assets ? assets.map(toPicked) : null;
  },
};
