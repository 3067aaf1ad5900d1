/*
 * Maps a scan's path and its target folder to the record of a new media file, with the file type
 * looked up by kind of scan.
 */
import {AssetType, ContentType} from '@/core/records/mediaTypes';
import type {NewMediaFile} from '@/core/records/page';

/** What is scanned: one object with its surface, or all that is around as points. */
export enum LidarType {
  Obj = 'Obj',
  PointCloud = 'PointCloud',
}

/**
 * Needs an entry for each LidarType, as toScannedFile spreads the result of the lookup without a
 * check.
 */
const kinds = {
  [LidarType.Obj]: {
    mime: 'text/plain',
    contentType: ContentType.AutodeskFile,
    assetType: AssetType.AutodeskFile,
  },
  [LidarType.PointCloud]: {
    mime: 'model/gltf-binary',
    contentType: ContentType.PointCloud,
    assetType: AssetType.PointCloud,
  },
};

export type ScanTarget = {
  lidarType: LidarType;
  currentFolderId: number | null;
  currentFolderName: string;
  contentId?: number;
  documentId?: number;
};

/**
 * Takes lidarType out, so that it doesn't end up in the record; the remaining target fields are
 * copied as they are.
 */
export const toScannedFile = (path: string, {lidarType, ...target}: ScanTarget): NewMediaFile => ({
  path,
  ...kinds[lidarType],
  isVideo: false,
  isSnapshot: false,
  isNewFile: true,
  ...target,
});
