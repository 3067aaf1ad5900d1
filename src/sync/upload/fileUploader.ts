import {toError} from '@/core/store/workflows';
import {BlockFailure, sendBlocks} from './sendBlocks';

/** `id` tells whose progress it is. */
export type UploadProgress = {id: string; uploaded: number; fileSize: number};

/** How an upload of blocks ended. */
export type UploadStatus =
  | {success: true; blockIds: string[]}
  | {
      success: false;
      isCancelled: boolean;
      canSucceedLater: boolean;
      isExpired: boolean;
      message: string;
    };

const controllers = new Map<string, AbortController>();
const listeners = new Set<(progress: UploadProgress) => void>();
let lastId = 0;

/** The upload that it names can be followed and stopped from its first step on. */
export const createFileUploader = (): string => {
  lastId += 1;
  const id = String(lastId);
  controllers.set(id, new AbortController());
  return id;
};

/** Once the upload is over, whatever came of it. */
export const endFileUploader = (id: string) => {
  controllers.delete(id);
};

/** Ends the upload: `uploadBlocks` then gives `isCancelled`. */
export const cancelUpload = (id: string) => {
  controllers.get(id)?.abort();
};

export const getUploadSignal = (id: string) =>
  (controllers.get(id) ?? new AbortController()).signal;

/** Returns the way to stop listening. */
export const onUploadBlock = (listener: (progress: UploadProgress) => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** A progress is told when a whole percent has been added: it is drawn each time. */
const createReporter = (id: string) => {
  let lastPercent = -1;
  return (uploaded: number, fileSize: number) => {
    const percent = fileSize ? Math.floor((100 * uploaded) / fileSize) : 100;
    if (percent !== lastPercent) {
      lastPercent = percent;
      for (const listener of listeners) {
        listener({id, uploaded, fileSize});
      }
    }
  };
};

/** Sends a file to the store in blocks. Never fails: the status tells. */
export const uploadBlocks = async (
  id: string,
  path: string,
  writeAddress: string,
): Promise<UploadStatus> => {
  const signal = getUploadSignal(id);
  try {
    const onProgress = createReporter(id);
    return {success: true, blockIds: await sendBlocks({path, writeAddress, signal, onProgress})};
  } catch (thrown) {
    const isBlock = thrown instanceof BlockFailure;
    return {
      success: false,
      isCancelled: signal.aborted,
      canSucceedLater: isBlock && thrown.canSucceedLater,
      isExpired: isBlock && thrown.isExpired,
      message: toError(thrown).message,
    };
  }
};
