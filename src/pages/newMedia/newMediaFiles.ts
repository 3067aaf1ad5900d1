import {AssetType, ContentType} from '@/core/records/mediaTypes';
import type {NewMediaFile, OpenCamera} from '@/core/records/page';
import type {PickedFile} from '@/platform/pictures/types';

export type TargetFolder = Omit<OpenCamera, 'since'> & Pick<NewMediaFile, 'isLate'>;

const toNewMediaFile = (
  {path, mime}: PickedFile,
  folder: TargetFolder,
  isNewFile: boolean,
): NewMediaFile => {
  const isVideo = mime.startsWith('video/');
  return {
    path,
    mime,
    isVideo,
    contentType: isVideo ? ContentType.UnencodedVideo : ContentType.Image,
    assetType: isVideo ? AssetType.UnencodedVideo : AssetType.Image,
    isSnapshot: false,
    isNewFile,
    ...folder,
  };
};

/** A photo or film that was taken just now. */
export const captureMapper = (file: PickedFile, folder: TargetFolder) =>
  toNewMediaFile(file, folder, true);

/** Photos and films that the user had already. */
export const fileInfoListMapper = (files: PickedFile[], folder: TargetFolder) =>
  files.map(file => toNewMediaFile(file, folder, false));

/** The pages of a document are named after its file. */
export const pdfMapper = ({path, mime, name}: PickedFile, folder: TargetFolder): NewMediaFile => ({
  name,
  path,
  mime,
  isVideo: false,
  contentType: ContentType.Pdf,
  assetType: AssetType.Unknown,
  isSnapshot: false,
  isNewFile: false,
  ...folder,
});
