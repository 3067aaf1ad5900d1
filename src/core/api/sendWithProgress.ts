type Upload = {
  method: string;
  headers: Record<string, string>;
  body?: XMLHttpRequestBodyInit;
  signal?: AbortSignal;
  /** Gets the share that has left, from 0 to 1. */
  onProgress: (share: number) => void;
};

/** Unless it is told a time, an iPhone may end a call after a minute of silence. `withinTime` has the real limit. */
const NO_TIMEOUT = 24 * 60 * 60_000;

/** Sends as `fetch` does, and tells how far the body is, which `fetch` can't. */
export const sendWithProgress = (
  address: string,
  {method, headers, body, signal, onProgress}: Upload,
) =>
  new Promise<Pick<Response, 'status' | 'text'>>((resolve, reject) => {
    const request = new XMLHttpRequest();
    const fail = () => reject(new TypeError('Network request failed'));
    request.open(method, address);
    request.timeout = NO_TIMEOUT;
    for (const [name, value] of Object.entries(headers)) {
      request.setRequestHeader(name, value);
    }
    // React Native counts each byte twice on Android.
    request.upload.onprogress = ({loaded, total}) =>
      onProgress(total ? Math.min(1, loaded / total) : 0);
    request.onload = () =>
      resolve({status: request.status, text: async () => request.responseText});
    request.onerror = fail;
    request.onabort = fail;
    request.ontimeout = fail;
    signal?.addEventListener('abort', () => request.abort());
    request.send(body);
  });
