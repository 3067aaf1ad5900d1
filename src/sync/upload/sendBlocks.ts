import {files} from '@/platform/files';
import {isStored, putBlock} from './blobStore';

export const MAX_THREAD_COUNT = 8;
export const MAX_BLOCK_SIZE = 2 * 1024 * 1024;
/** One lost block must not cost a film of an hour. */
const TRIES = 3;
const RETRY_DELAY = 1000;

/** `status` is missing when no answer came. */
export class BlockFailure extends Error {
  constructor(readonly status?: number) {
    super(status ? `The store refused a block: ${status}` : 'A block got no answer');
  }
}

type Upload = {
  path: string;
  writeAddress: string;
  signal: AbortSignal;
  /** Gets the bytes that have left. */
  onProgress: (uploaded: number, fileSize: number) => void;
};

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** The store wants ids of one length. */
const createBlockId = (index: number) => btoa(String(index).padStart(6, '0'));

/**
 * Sends a file in blocks, several side by side, each read from the disk only when its turn comes.
 * Gives the ids of the blocks in the order in which they make up the file.
 */
export const sendBlocks = async ({path, writeAddress, signal, onProgress}: Upload) => {
  const fileSize = await files.size(path);
  const blockIds = Array.from({length: Math.max(1, Math.ceil(fileSize / MAX_BLOCK_SIZE))}, (_, i) =>
    createBlockId(i),
  );
  const sentShares = blockIds.map(() => 0);
  // The others needn't go on when one can't be sent.
  const controller = new AbortController();
  const stop = () => controller.abort();
  signal.addEventListener('abort', stop);

  const sendBlock = async (index: number, triesLeft = TRIES): Promise<void> => {
    const start = index * MAX_BLOCK_SIZE;
    const size = Math.min(MAX_BLOCK_SIZE, fileSize - start);
    const body = await files.readBlock(path, start, start + size);
    const report = (share: number) => {
      sentShares[index] = share * size;
      onProgress(Math.round(sentShares.reduce((sum, sent) => sum + sent)), fileSize);
    };
    const status = await putBlock(writeAddress, blockIds[index], {
      body,
      signal: controller.signal,
      onProgress: report,
    }).catch(() => undefined);
    if (status && isStored(status)) {
      report(1);
      return;
    }
    const isFinal = status !== undefined && status < 500;
    if (isFinal || triesLeft <= 1 || controller.signal.aborted) {
      throw new BlockFailure(status);
    }
    await wait(RETRY_DELAY * (TRIES - triesLeft + 1));
    return sendBlock(index, triesLeft - 1);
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
  return blockIds;
};
