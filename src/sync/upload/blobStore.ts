import {isWebPage} from '@/core/api/isWebPage';
import {sendWithProgress} from '@/core/api/sendWithProgress';
import {timeLimits} from '@/core/api/timeLimits';
import {withinTime} from '@/core/api/withinTime';
import type {FileBlock} from '@/platform/files/types';
import {toText} from './pictureTags';

type Put = {
  body: FileBlock | string;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  onProgress?: (share: number) => void;
};

/**
 * What React Native makes of bytes, letter by letter: the app would stand still for half a second with each block.
 * What has this form already is sent as it is.
 */
const encode = (bytes: Uint8Array) => ({base64: btoa(toText(bytes))}) as unknown as string;

export const isStored = (status: number) => status >= 200 && status <= 299;

/**
 * The store isn't the service: it gets neither token nor headers of ours, only an address that may
 * write, with a query that must not reach a log. Gives the status; fails when no answer comes.
 */
const put = async (
  address: string,
  {body, headers = {}, signal, onProgress = () => undefined}: Put,
) =>
  withinTime({timeLimit: timeLimits.standstill, signal}, async watch => {
    const answer = await sendWithProgress(address, {
      method: 'PUT',
      headers,
      body: body instanceof Uint8Array ? encode(body) : body,
      signal: watch.signal,
      onProgress: share => {
        // By then the phone has taken the block, but over a slow line it may need minutes to send it.
        watch.onProgress(share < 1 ? undefined : timeLimits.arrival);
        onProgress(share);
      },
    });
    // A hotspot or a filter that says "200 OK" has stored nothing.
    if (isStored(answer.status) && isWebPage(await answer.text())) {
      throw new Error('A web page came in place of an answer');
    }
    return answer.status;
  });

export const putBlock = (writeAddress: string, blockId: string, block: Put) =>
  put(`${writeAddress}&comp=block&blockid=${encodeURIComponent(blockId)}`, {
    ...block,
    // Android sends no bytes whose type it isn't told.
    headers: {'Content-Type': 'application/octet-stream'},
  });

/** Makes one file of the blocks, in this order. */
export const putBlockList = (
  writeAddress: string,
  {blockIds, mimeType, signal}: {blockIds: string[]; mimeType: string; signal?: AbortSignal},
) => {
  const blocks = blockIds.map(id => `<Latest>${id}</Latest>`).join('');
  return put(`${writeAddress}&comp=blocklist`, {
    body: `<?xml version="1.0" encoding="utf-8"?><BlockList>${blocks}</BlockList>`,
    headers: {
      'x-ms-blob-content-type': mimeType,
      'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
    },
    signal,
  });
};
