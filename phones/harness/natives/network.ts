import {readFileSync} from 'node:fs';
import {fileURLToPath} from 'node:url';
import WebSocket from 'ws';
import type {Device} from '../device';
import type {NativeLibrary} from '../host';

type Headers = [string, string][];
type Body = {string?: string; base64?: string; uri?: string; formData?: unknown};
type AppleRequest = {
  method: string;
  url: string;
  data: Body;
  headers: Record<string, string>;
  responseType: string;
};

/** The outside service's names lead to the local service, which plays all of them. */
const resolved = ({serviceAddress}: Device, address: string) =>
  address
    .replace(
      /^(https|wss):\/\/identity\.(health\.)?quillora\.example/,
      `${serviceAddress}/identity`,
    )
    .replace(/^(https|wss):\/\/[\w.-]*quillora\.example/, serviceAddress);

/** What phones say when they get no answer. */
const noNetwork = () => new Error('The Internet connection appears to be offline.');

type Call = {
  method?: string;
  headers: Headers;
  body?: Uint8Array | string | null;
  signal: AbortSignal;
  redirect?: RequestRedirect;
};

export const callService = async (device: Device, address: string, call: Partial<Call> = {}) => {
  if (!device.isConnected) {
    throw noNetwork();
  }
  const {body, ...rest} = call;
  return fetch(resolved(device, address), {...rest, body: body as BodyInit | undefined});
};

const bytesOf = ({string, base64, uri}: Body) =>
  string ??
  (base64 !== undefined && Buffer.from(base64, 'base64')) ??
  (uri !== undefined && readFileSync(fileURLToPath(uri)));

/** Calls by `XMLHttpRequest`, which alone tells how much has been sent. */
const requests: NativeLibrary = ({device, emit}) => {
  const underWay = new Map<number, AbortController>();

  const send = async (id: number, url: string, responseType: string, call: Partial<Call>) => {
    const control = new AbortController();
    underWay.set(id, control);
    try {
      const answer = await callService(device, url, {...call, signal: control.signal});
      const length = call.body?.length ?? 0;
      emit('didSendNetworkData', [id, length, length]);
      emit('didReceiveNetworkResponse', [
        id,
        answer.status,
        Object.fromEntries(answer.headers),
        url,
      ]);
      const bytes = Buffer.from(await answer.arrayBuffer());
      emit('didReceiveNetworkData', [
        id,
        bytes.toString(responseType === 'text' ? 'utf8' : 'base64'),
      ]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    } finally {
      underWay.delete(id);
    }
  };

  let lastId = 0;
  const withoutBody = (method: string) => /^(GET|HEAD)$/i.test(method);
  const bodyFor = (method: string, data: Body) =>
    withoutBody(method) ? undefined : (bytesOf(data) as Call['body']);
  return {
    Networking: {
      sendRequest:
        device.system === 'ios'
          ? (request: AppleRequest, started: (id: number) => void) => {
              const {method, url, headers, data, responseType} = request;
              const id = ++lastId;
              started(id);
              const call = {method, headers: Object.entries(headers), body: bodyFor(method, data)};
              void send(id, url, responseType, call);
            }
          : (
              method: string,
              url: string,
              id: number,
              headers: Headers,
              data: Body,
              responseType: string,
            ) => {
              const hasType = headers.some(([name]) => name.toLowerCase() === 'content-type');
              if (!withoutBody(method) && (data.string || data.base64) && !hasType) {
                const reason = 'Payload is set but no content-type header specified';
                setTimeout(() => emit('didCompleteNetworkResponse', [id, reason, false]), 1);
                return;
              }
              const call = {method, headers: [...headers], body: bodyFor(method, data)};
              void send(id, url, responseType, call);
            },
      abortRequest: (id: number) => underWay.get(id)?.abort(),
    },
  };
};

/** The phone's own `fetch`, which Expo puts in the place of React Native's. */
const expoFetch: NativeLibrary = ({device, engine}) => {
  const {SharedObject} = engine.global.expo as {SharedObject: new () => object};

  class NativeResponse extends SharedObject {
    answer?: Response;

    get status() {
      return this.answer?.status ?? -1;
    }
    get statusText() {
      return this.answer?.statusText ?? '';
    }
    get url() {
      return this.answer?.url ?? '';
    }
    get redirected() {
      return this.answer?.redirected ?? false;
    }
    get bodyUsed() {
      return false;
    }
    get _rawHeaders() {
      return [...(this.answer?.headers ?? [])];
    }
    async text() {
      return this.answer?.text();
    }
    async arrayBuffer() {
      return this.answer?.arrayBuffer();
    }
    async startStreaming() {
      return new Uint8Array((await this.answer?.arrayBuffer()) ?? []);
    }
    cancelStreaming() {}
  }

  class NativeRequest extends SharedObject {
    control = new AbortController();

    constructor(private response: NativeResponse) {
      super();
    }
    async start(url: string, {method, headers}: Call, body: Uint8Array | null) {
      const {signal} = this.control;
      this.response.answer = await callService(device, url, {
        method,
        headers: [...headers].map(([name, value]) => [name, value]),
        body: body && Buffer.from(body),
        signal,
      });
    }
    cancel() {
      this.control.abort();
    }
  }

  return {ExpoFetchModule: {NativeResponse, NativeRequest}};
};

const sockets: NativeLibrary = ({device, emit}) => {
  const open = new Map<number, WebSocket>();
  return {
    WebSocketModule: {
      connect: (
        url: string,
        protocols: string[] | null,
        {headers}: {headers: Record<string, string>},
        id: number,
      ) => {
        const fail = () => emit('websocketFailed', {id, message: noNetwork().message});
        if (!device.isConnected) {
          setTimeout(fail, 1);
          return;
        }
        const address = resolved(device, url).replace(/^http/, 'ws');
        const socket = new WebSocket(address, protocols ?? [], {headers: {...headers}});
        open.set(id, socket);
        const {network: itsNetwork} = device;
        socket.on('open', () => emit('websocketOpen', {id, protocol: socket.protocol}));
        socket.on('message', (data, isBinary) => {
          // An iPhone hears nothing more over a network that it has left, not even that.
          if (device.network === itsNetwork) {
            emit('websocketMessage', {
              id,
              type: isBinary ? 'binary' : 'text',
              data: Buffer.from(data as Buffer).toString(isBinary ? 'base64' : 'utf8'),
            });
          }
        });
        socket.on('error', fail);
        socket.on('close', (code, reason) =>
          emit('websocketClosed', {id, code, reason: reason.toString()}),
        );
      },
      send: (text: string, id: number) => open.get(id)?.send(text),
      sendBinary: (base64: string, id: number) => open.get(id)?.send(Buffer.from(base64, 'base64')),
      ping: (id: number) => open.get(id)?.ping(),
      close: (code: number, reason: string, id: number) => open.get(id)?.close(code, reason),
    },
  };
};

/** Tells of the network as the phones do: Android's first answer may be that it doesn't know. */
const reachability: NativeLibrary = ({device, emit}) => {
  let isFirst = device.system === 'android';
  return {
    RNCNetInfo: {
      getCurrentState: async () => {
        if (isFirst) {
          isFirst = false;
          setTimeout(() => emit(networkEvent, networkState(device)), 5);
          return {type: 'unknown', isConnected: false, isInternetReachable: false, details: null};
        }
        return networkState(device);
      },
    },
  };
};

export const networkEvent = 'netInfo.networkStatusDidChange';

export const networkState = ({isConnected, network: type}: Device) => ({
  type: isConnected ? type : 'none',
  isConnected,
  isInternetReachable: isConnected,
  details: isConnected ? {isConnectionExpensive: false} : null,
});

export const network = [requests, expoFetch, sockets, reachability];
