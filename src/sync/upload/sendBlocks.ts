import {canSucceedLater} from '@/core/api/fetchRetry';
import {files} from '@/platform/files';
import {isStored, putBlock} from './blobStore';

/** An iPhone has no more calls to one host under way. A block that waits for its turn seems to stand still. */
export const MAX_THREAD_COUNT = 4;
export const MAX_BLOCK_SIZE = 2 * 1024 * 1024;
const TRIES = 3;
const RETRY_DELAY = 1000;

const FORBIDDEN = 403;

/** `status` is missing when no answer came. */
export class BlockFailure extends Error {
  /** The address takes nothing any more. A new one will. */
  readonly isExpired: boolean;
  /** As for the service: the file is as good as before, and can go up later. */
  readonly canSucceedLater: boolean;

  constructor(readonly status?: number) {
    super(status ? `The store refused a block: ${status}` : 'A block got no answer');
    this.isExpired = status === FORBIDDEN;
    this.canSucceedLater = canSucceedLater({status, isNetworkError: !status});
  }
}

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** One lost block must not cost a film of an hour. Fails with a `BlockFailure`. */
export const putSurely = async (
  put: () => Promise<number>,
  signal: AbortSignal,
  triesLeft = TRIES,
): Promise<void> => {
  const status = await put().catch(() => undefined);
  if (status && isStored(status)) {
    return;
  }
  const failure = new BlockFailure(status);
  const isFinal = status !== undefined && status < 500 && !failure.canSucceedLater;
  if (isFinal || triesLeft <= 1 || signal.aborted) {
    throw failure;
  }
  await wait(RETRY_DELAY * (TRIES - triesLeft + 1));
  return putSurely(put, signal, triesLeft - 1);
};

type Upload = {
  path: string;
  writeAddress: string;
  signal: AbortSignal;
  /** Gets the bytes that have left. */
  onProgress: (uploaded: number, fileSize: number) => void;
};

/** The store wants ids of one length. */
const createBlockId = (index: number) => btoa(String(index).padStart(6, '0'));

/**
 * Sends a file in blocks, several side by side, each read from the disk only when its turn comes.
 * Gives the ids of the blocks in the order in which they make up the file.
 */
export const sendBlocks = async (upload: Upload): Promise<string[]> => {
  const {path, writeAddress, signal, onProgress} = upload;
  const fileSize = await files.size(path);
  const blockIds = Array.from({length: Math.max(1, Math.ceil(fileSize / MAX_BLOCK_SIZE))}, (_, i) =>
    createBlockId(i),
  );
  const sentShares = blockIds.map(() => 0);
  // The others needn't go on when one can't be sent.
  const controller = new AbortController();
  const stop = () => controller.abort();
  signal.addEventListener('abort', stop);

  const sendBlock = async (index: number) => {
    const start = index * MAX_BLOCK_SIZE;
    const size = Math.min(MAX_BLOCK_SIZE, fileSize - start);
    const body = await files.readBlock(path, start, start + size);
    const report = (share: number) => {
      sentShares[index] = share * size;
      onProgress(Math.round(sentShares.reduce((sum, sent) => sum + sent)), fileSize);
    };
    const block = {body, signal: controller.signal, onProgress: report};
    await putSurely(() => putBlock(writeAddress, blockIds[index], block), controller.signal);
    report(1);
  };

  let next = 0;
  const sendInTurn = async () => {
    while (next < blockIds.length && !controller.signal.aborted) {
      const index = next;
      next += 1;
      await sendBlock(index);
    }
  };
  try {
    if (signal.aborted) {
      stop();
    }
    await Promise.all(Array.from({length: MAX_THREAD_COUNT}, sendInTurn));
  } finally {
    signal.removeEventListener('abort', stop);
    stop();
  }
  // A photo's preparation can end only now: then the blocks are of two files.
  return (await files.size(path)) === fileSize ? blockIds : sendBlocks(upload);
};
