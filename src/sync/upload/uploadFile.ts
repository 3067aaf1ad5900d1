import type {ApiRequest} from '@/core/api/apiTypes';
import {canSucceedLater, fetchRetry} from '@/core/api/fetchRetry';
import {log} from '@/core/logging/log';
import {files} from '@/platform/files';
import {putBlockList} from './blobStore';
import {rotateImage} from './capturedMedia';
import {endFileUploader, getUploadSignal, uploadBlocks} from './fileUploader';
import {type BlockFailure, putSurely} from './sendBlocks';
import {UploadContentType, UploadFailure} from './uploadTypes';

type Upload = {
  /** From `createFileUploader`. */
  uploaderId: string;
  filePath: string;
  mimeType: string;
  /** A photo is turned upright first. */
  withRotate?: boolean;
  /** The session that the file is for. */
  contentId: number;
  uploadContentType?: UploadContentType;
};

const withoutQuery = (address: string) => address.replace(/\?.*$/s, '');

const getSasUrlRequest = (
  fileName: string,
  contentId: number,
  uploadContentType: UploadContentType,
): ApiRequest => ({
  url: '/api/blobs/upload-params',
  params: {FileName: fileName, UploadContentType: uploadContentType, ContentId: contentId},
});

const getWriteAddress = async (
  {filePath, contentId, uploadContentType = UploadContentType.Page}: Upload,
  signal: AbortSignal,
) => {
  const fileName = filePath.slice(filePath.lastIndexOf('/') + 1);
  const request = getSasUrlRequest(fileName, contentId, uploadContentType);
  const result = await fetchRetry<{url?: string}>(request, {signal});
  const url = result.isError ? undefined : result.data.url;
  if (!url) {
    const isUploadPostponed = canSucceedLater(result);
    throw new UploadFailure('Cannot get sasUrl', {
      isWarning: isUploadPostponed,
      isUploadPostponed,
      errorMessage: result.errorMessage,
    });
  }
  log(`Upload file - sasUrl: ${withoutQuery(url)}`);
  return url;
};

const sendFile = async (upload: Upload, signal: AbortSignal, mayExpire = true): Promise<string> => {
  const {uploaderId, filePath, mimeType} = upload;
  const writeAddress = await getWriteAddress(upload, signal);
  const status = await uploadBlocks(uploaderId, filePath, writeAddress);
  log(`Upload file - blocks status: ${status.success ? status.blockIds.length : status.message}`);
  if (!status.success) {
    const {message, isCancelled, isExpired} = status;
    if (isExpired && mayExpire) {
      return sendFile(upload, signal, false);
    }
    throw new UploadFailure(message, {
      isWarning: isCancelled || status.canSucceedLater,
      isUploadPostponed: status.canSucceedLater,
    });
  }
  const {blockIds} = status;
  const list = {blockIds, mimeType, signal};
  try {
    await putSurely(() => putBlockList(writeAddress, list), signal);
    return withoutQuery(writeAddress);
  } catch (thrown) {
    const {
      status: listStatus,
      isExpired,
      canSucceedLater: isUploadPostponed,
    } = thrown as BlockFailure;
    log(`Upload file - blockList response: ${listStatus ?? 'no answer'}`);
    if (isExpired && mayExpire) {
      return sendFile(upload, signal, false);
    }
    throw new UploadFailure('Cannot upload blockList', {
      isWarning: isUploadPostponed,
      isUploadPostponed,
    });
  }
};

/** A phone that goes out without a word may keep the name of a new file, and nothing in it. */
const holdsSomething = async (path: string) =>
  (await files.exists(path)) && (await files.size(path)) > 0;

/**
 * Puts a file of the phone into the service's store, straight from the disk. Gives the address at
 * which it lies from then on, or fails with an `UploadFailure`.
 */
export const uploadFile = async (upload: Upload): Promise<string> => {
  const signal = getUploadSignal(upload.uploaderId);
  try {
    if (upload.filePath.startsWith('file://') && !(await holdsSomething(upload.filePath))) {
      throw new UploadFailure('The file is no longer on this phone.', {
        isWarning: false,
        isUploadPostponed: false,
      });
    }
    if (upload.withRotate) {
      await rotateImage(upload.filePath);
    }
    return await sendFile(upload, signal);
  } finally {
    endFileUploader(upload.uploaderId);
  }
};
