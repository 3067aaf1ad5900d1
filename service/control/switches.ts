import type {IncomingMessage, ServerResponse} from 'node:http';
import {setTimeout as pause} from 'node:timers/promises';
import {allowOrigin} from '../cors';
import {createHealthStore} from './healthStore';

export type PreparedAnswer = {
  method?: string;
  path: string;
  /** 0: the connection is cut without an answer */
  status: number;
  body?: unknown;
  times: number;
  delay: number;
};

export type ReceivedCall = {
  method: string;
  path: string;
  status: number;
  tenant?: string;
  user?: string;
};

/** What a browser did in place of a phone: a badge set, a notice shown, a file shared. */
export type Note = {kind: string; detail?: unknown; at: string};

/** What the operators have set for every phone; each value is a text. */
const firstRemoteConfig = (address: string): Record<string, string> => ({
  minimumActiveBuildVersion: '0',
  maintenanceStatus: '',
  apiEndpoints: JSON.stringify([
    {name: 'Health edition', apiPath: `${address}/health`, authUrl: `${address}/identity`},
  ]),
  identityServerEndpoits: JSON.stringify([{name: 'Local', value: `${address}/identity`}]),
});

export const createSwitches = (address: string) => ({
  isConnected: true,
  /** Browsers play a phone that can scan in depth, with scans that lie ready. */
  hasDepthScanner: false,
  healthStore: createHealthStore(),
  answers: [] as PreparedAnswer[],
  /** Short, so that whoever tries the client out sees a refresh every few minutes. */
  tokenLifetime: 300,
  isRefreshRefused: false,
  calls: [] as ReceivedCall[],
  notes: [] as Note[],
  remoteConfig: firstRemoteConfig(address),
  store: {version: '3.4.0', pageAddress: `${address}/control#store`},
});

export type Switches = ReturnType<typeof createSwitches>;

const longestCallList = 2000;

export const recordCall = ({calls}: Switches, call: ReceivedCall) => {
  calls.push(call);
  if (calls.length > longestCallList) {
    calls.shift();
  }
};

/** Answers with what was prepared for this call, if anything was; false when nothing was. */
export const answerAsPrepared = async (
  switches: Switches,
  path: string,
  request: IncomingMessage,
  response: ServerResponse,
) => {
  const prepared = switches.answers.find(
    answer =>
      path.toLowerCase().startsWith(answer.path.toLowerCase()) &&
      (!answer.method || answer.method.toUpperCase() === request.method),
  );
  if (!prepared) {
    return false;
  }
  prepared.times -= 1;
  if (prepared.times <= 0) {
    switches.answers.splice(switches.answers.indexOf(prepared), 1);
  }
  await pause(prepared.delay);
  recordCall(switches, {method: request.method ?? '', path, status: prepared.status});
  if (prepared.status === 0) {
    // A browser asks again by itself when a connection just closes, but not after a broken answer.
    request.socket.end('cut');
    return true;
  }
  const isText = typeof prepared.body === 'string';
  allowOrigin(request, response);
  response
    .writeHead(prepared.status, {'Content-Type': isText ? 'text/plain' : 'application/json'})
    .end(isText ? prepared.body : JSON.stringify(prepared.body));
  return true;
};
