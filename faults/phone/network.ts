import {WebSocket} from 'ws';
import {world} from './world';

const realFetch = globalThis.fetch;

/** The calls that carry what was captured, and those that find out what became of it. */
const carriesWork = (address: string, method: string) =>
  /\/api\/(pages|formanswers|blobs|mobileforms\/getcontentformsanswers|tracking)/i.test(address) ||
  (method === 'PUT' && address.includes('/blobs/'));

const noAnswer = () => new TypeError('Network request failed');

const answer = (status: number) =>
  new Response(JSON.stringify({Error: {Message: `Status ${status}`}}), {
    status,
    headers: {'Content-Type': 'application/json'},
  });

const underWay = new Set<AbortController>();

/** The network of this phone, with whatever is to befall the next calls. */
const send = async (address: string, init: RequestInit = {}): Promise<Response> => {
  if (!world.isConnected) {
    throw noAnswer();
  }
  if (world.isSignInRefused && address.includes('/api/')) {
    return answer(401);
  }
  const method = (init.method ?? 'GET').toUpperCase();
  const fault = carriesWork(address, method) ? world.callFaults.shift() : undefined;
  // A check-in that is refused is gone, and its user is told so.
  const canBeRefused = !address.includes('/api/tracking');
  if (fault) {
    world.faultsSeen += 1;
  }
  if (fault === 'unsent') {
    throw noAnswer();
  }
  if (fault === 'expired') {
    return answer(address.includes('/api/') ? 401 : 403);
  }
  if (fault === 'status500' || fault === 'status409') {
    return answer(fault === 'status409' && canBeRefused ? 409 : 500);
  }
  const controller = new AbortController();
  const stop = () => controller.abort();
  init.signal?.addEventListener('abort', stop);
  underWay.add(controller);
  try {
    const response = await realFetch(address, {...init, signal: controller.signal});
    if (address.includes('/identity/')) {
      return response;
    }
    // Whole, as a network can go between the head of an answer and its end.
    const body = await response.arrayBuffer();
    if (fault === 'lost') {
      throw noAnswer();
    }
    if (fault === 'late500') {
      return answer(502);
    }
    const isEmpty = [204, 304].includes(response.status);
    return new Response(isEmpty ? null : body, {
      status: response.status,
      headers: response.headers,
    });
  } finally {
    underWay.delete(controller);
    init.signal?.removeEventListener('abort', stop);
  }
};

export const setNetwork = (isConnected: boolean) => {
  world.isConnected = isConnected;
  if (!isConnected) {
    for (const controller of underWay) {
      controller.abort();
    }
    for (const socket of sockets) {
      socket.terminate();
    }
  }
  world.onNetwork(isConnected);
};

class Request {
  status = 0;
  responseText = '';
  upload: {onprogress?: (progress: {loaded: number; total: number}) => void} = {};
  onload?: () => void;
  onerror?: () => void;
  onabort?: () => void;
  private target = {method: '', address: ''};
  private headers: Record<string, string> = {};
  private controller = new AbortController();

  open(method: string, address: string) {
    this.target = {method, address};
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }
  abort() {
    this.controller.abort();
  }
  async send(body?: BodyInit) {
    try {
      const {method, address} = this.target;
      const {signal} = this.controller;
      const response = await send(address, {method, headers: this.headers, body, signal});
      this.status = response.status;
      this.responseText = await response.text();
    } catch {
      this.onerror?.();
      return;
    }
    this.upload.onprogress?.({loaded: 1, total: 1});
    this.onload?.();
  }
}

const sockets = new Set<WebSocket>();

class PhoneSocket extends WebSocket {
  constructor(address: string, protocols?: string | string[]) {
    super(address, protocols);
    sockets.add(this);
    this.on('close', () => sockets.delete(this));
    this.on('error', () => undefined);
    if (!world.isConnected) {
      this.terminate();
    }
  }
}

/** Nobody waits for real: the client's own pauses pass this many times faster. */
const HASTE = 20;
const realTimeout = globalThis.setTimeout;

export const installNetwork = () => {
  const fetchHere = (address: string | URL | globalThis.Request, init?: RequestInit) =>
    send(String(address), init);
  Object.assign(globalThis, {
    fetch: fetchHere,
    XMLHttpRequest: Request,
    WebSocket: PhoneSocket,
    setTimeout: (run: () => void, time = 0, ...rest: []) =>
      realTimeout(run, time > 20 ? time / HASTE : time, ...rest),
  });
};
