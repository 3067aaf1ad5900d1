import {parentPort} from 'node:worker_threads';
import {WebSocket} from 'ws';
import {duringCall} from './time';
import {type CallFault, world} from './world';

const realFetch = globalThis.fetch;

/** A call that the service carries out when its sender has long given it up. */
export type LateCall = {
  after: number;
  address: string;
  init: Pick<RequestInit, 'method' | 'headers' | 'body'>;
};

const writes = /\/api\/(pages(\/pdf|\/\d+)?|formanswers|tracking)$|\/blobs\//i;
const looks =
  /\/api\/(pages\/(bycontent\/)?\d+|mobileforms\/getcontentformsanswers|formanswers\/byformquestion\/.*|tracking\/latest\/\d+)$/i;

/** Nobody knows whether the last of the calls that bring work has reached the service. */
let isInDoubt = false;

/** Only what can do harm: a call that brings work, or one that looks for what became of it. */
const isAtRisk = (path: string, isRead: boolean) =>
  isRead ? isInDoubt && looks.test(path) : writes.test(path);

const takeFault = (path: string, isRead: boolean) => {
  const isCreation = !isRead && path.includes('/api/');
  const place = world.callFaults.findIndex(({isForCreation}) => isCreation || !isForCreation);
  const [fault] = place < 0 ? [] : world.callFaults.splice(place, 1);
  world.failedCreations += fault && isCreation ? 1 : 0;
  return fault;
};

const noAnswer = () => new TypeError('Network request failed');

const answer = (status: number) =>
  new Response(JSON.stringify({Error: {Message: `Status ${status}`}}), {
    status,
    headers: {'Content-Type': 'application/json'},
  });

const getAnswer = ({answer: given}: CallFault, path: string, isRead: boolean) => {
  if (given === 401) {
    // The token, or the address that a file may be written to, is too old.
    return path.includes('/api/') ? 401 : 403;
  }
  // Only a write can conflict. A check-in that is refused is gone, and its user is told so.
  return given === 409 && (isRead || path.includes('/api/tracking')) ? 500 : given;
};

const untilGivenUp = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(noAnswer()));
  });

/** What becomes of a call, for the stories of the work that it carries, or of all when it only looks. */
const tellOfCall = (address: string, init: RequestInit, isRead: boolean, fault?: CallFault) => {
  const text = typeof init.body === 'string' ? address + init.body : address;
  const names = new Set(text.match(/\b(photo|film|answer)-\d+-\d+/g));
  const [, checkInTime] = text.match(/\/api\/tracking\{.*"CreatedOn":"([^"]+)"/) ?? [];
  if (checkInTime) {
    names.add(`check-in-${Date.parse(checkInTime)}`);
  }
  const outcome = fault ? `: ${JSON.stringify(fault)}` : '';
  if (!isRead) {
    for (const name of names) {
      parentPort?.postMessage({name, place: `sent${outcome}`});
    }
  } else if (fault) {
    parentPort?.postMessage({place: `asked${outcome}`});
  }
};

const underWay = new Set<AbortController>();

/** What the network makes of a call, with whatever is to befall the next ones. */
const carry = async (address: string, init: RequestInit, signal: AbortSignal) => {
  const method = (init.method ?? 'GET').toUpperCase();
  const isRead = method === 'GET';
  const path = address.replace(/\?.*$/s, '');
  const fault = isAtRisk(path, isRead) ? takeFault(path, isRead) : undefined;
  const send = async () => {
    const response = await duringCall(async () => {
      const real = await realFetch(address, {...init, signal});
      // Whole, as a network can go between the head of an answer and its end.
      return {status: real.status, headers: real.headers, body: await real.arrayBuffer()};
    });
    const isEmpty = [204, 304].includes(response.status);
    return new Response(isEmpty ? null : response.body, response);
  };
  tellOfCall(address, init, isRead, fault);
  if (!isRead && writes.test(path)) {
    isInDoubt = fault !== undefined;
  }
  if (!fault) {
    return send();
  }
  world.faultsSeen += 1;
  if (fault.actsAfter === 0) {
    await send();
  } else if (fault.actsAfter && !isRead) {
    const {headers, body} = init;
    const late: LateCall = {after: fault.actsAfter, address, init: {method, headers, body}};
    parentPort?.postMessage({late});
  }
  const given = getAnswer(fault, path, isRead);
  if (given === 'silence') {
    return untilGivenUp(signal);
  }
  if (given === 'none') {
    throw noAnswer();
  }
  return answer(given);
};

const send = async (address: string, init: RequestInit = {}): Promise<Response> => {
  if (!world.isConnected || init.signal?.aborted) {
    throw noAnswer();
  }
  if (world.isSignInRefused && address.includes('/api/')) {
    return answer(401);
  }
  if (address.includes('/identity/')) {
    return duringCall(() => realFetch(address, init));
  }
  const controller = new AbortController();
  const stop = () => controller.abort();
  init.signal?.addEventListener('abort', stop);
  underWay.add(controller);
  try {
    return await carry(address, init, controller.signal);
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
  async send(given?: BodyInit | {base64: string}) {
    const isEncoded = typeof given === 'object' && 'base64' in given;
    const body = isEncoded ? Buffer.from(given.base64, 'base64') : given;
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

export const installNetwork = () => {
  const fetchHere = (address: string | URL | globalThis.Request, init?: RequestInit) =>
    send(String(address), init);
  Object.assign(globalThis, {fetch: fetchHere, XMLHttpRequest: Request, WebSocket: PhoneSocket});
};
