import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import {copyFile, open} from 'node:fs/promises';
import {dirname, join} from 'node:path';
import {workerData} from 'node:worker_threads';
import type {ShowAlert} from '@/platform/alert/types';
import type {AppInfo} from '@/platform/appInfo/types';
import type {Files} from '@/platform/files/types';
import type {IdentityClient, IdentityTokens} from '@/platform/identityClient/types';
import type {KeyValueStorage} from '@/platform/keyValueStorage/types';
import type {GetPosition} from '@/platform/position/types';
import type {WatchReachability} from '@/platform/reachability/types';
import type {ServiceAddresses} from '@/platform/serviceAddresses/types';
import type {StateDatabase, StoredEntry} from '@/platform/stateDatabase/types';
import {askToken, signIn} from '../../service/testing/signIn';
import {duringCall} from './time';
import {world} from './world';

// The phone's own parts, as the client calls them: its disk is a folder that outlives the process.

const {disk, address} = workerData as {disk: string; address: string};

export const onDisk = (path: string) => join(disk, 'files', path.replace(/^file:\/\//, ''));

const checkSpace = () => {
  if (world.isDiskFull) {
    throw new Error('ENOSPC: no space left on device');
  }
};

const makeFolderFor = (path: string) => mkdirSync(dirname(path), {recursive: true});

/** Whole or not at all, as a phone's database writes. */
const writeWhole = (path: string, content: string | Uint8Array) => {
  checkSpace();
  makeFolderFor(path);
  writeFileSync(`${path}.new`, content);
  renameSync(`${path}.new`, path);
};

const readBlock = async (path: string, start: number, end: number) => {
  const file = await open(onDisk(path));
  try {
    const {size} = await file.stat();
    const bytes = new Uint8Array(Math.max(0, Math.min(end, size) - start));
    await file.read(bytes, 0, bytes.length, start);
    return bytes;
  } finally {
    await file.close();
  }
};

export const files: Files = {
  documentsPath: 'file:///documents',
  cachePath: 'file:///caches',
  exists: async path => existsSync(onDisk(path)),
  makeFolder: async path => void mkdirSync(onDisk(path), {recursive: true}),
  list: async path => readdirSync(onDisk(path)),
  size: async path => statSync(onDisk(path)).size,
  readText: async path => readFileSync(onDisk(path), 'utf8'),
  readBase64: async path => readFileSync(onDisk(path), 'base64'),
  readBlock,
  replaceStart: async (path, length, bytes) =>
    writeWhole(onDisk(path), Buffer.concat([bytes, readFileSync(onDisk(path)).subarray(length)])),
  writeText: async (path, text) => writeWhole(onDisk(path), text),
  appendText: async () => undefined,
  copy: async (from, to) => {
    checkSpace();
    makeFolderFor(onDisk(to));
    await copyFile(onDisk(from), onDisk(to));
  },
  move: async (from, to) => {
    makeFolderFor(onDisk(to));
    renameSync(onDisk(from), onDisk(to));
  },
  remove: async path => rmSync(onDisk(path), {recursive: true, force: true}),
  download: async () => undefined,
  displayAddress: async path => path,
};

const createStorage = (name: string): KeyValueStorage => {
  const pathOf = (key: string) => join(disk, name, encodeURIComponent(key));
  return {
    read: async key => (existsSync(pathOf(key)) ? readFileSync(pathOf(key), 'utf8') : null),
    write: async (key, value) => writeWhole(pathOf(key), value),
    remove: async key => rmSync(pathOf(key), {force: true}),
  };
};
export const keyValueStorage = createStorage('keys');
export const secureStorage = createStorage('secrets');

const statePath = join(disk, 'state.json');
const readState = (): Record<string, string> =>
  existsSync(statePath) ? JSON.parse(readFileSync(statePath, 'utf8')) : {};

export const stateDatabase: StateDatabase = {
  readAll: async () =>
    Object.entries(readState()).map(
      ([key, text]): StoredEntry => ({key, value: JSON.parse(text), length: text.length}),
    ),
  write: async ({puts, removes}) => {
    const state = {...readState(), ...Object.fromEntries(puts)};
    for (const key of removes) {
      delete state[key];
    }
    writeWhole(statePath, JSON.stringify(state));
  },
  removeTraces: async () => undefined,
};

export const serviceAddresses: ServiceAddresses = {
  apiHost: address,
  authUrl: `${address}/identity`,
  healthAuthUrl: `${address}/identity`,
  mediaViewerLink: address,
  officeViewerLink: address,
  tourHost: '',
  mapTiles: '',
};

const toTokens = (tokens: Awaited<ReturnType<typeof signIn>>): IdentityTokens => ({
  accessToken: tokens.access_token,
  accessTokenExpirationDate: new Date(Date.now() + tokens.expires_in * 1000).toISOString(),
  refreshToken: tokens.refresh_token,
  idToken: tokens.id_token,
});

const refuse = (code: string) => Object.assign(new Error(code), {code});

export const identityClient: IdentityClient = {
  authorize: async () => toTokens(await duringCall(() => signIn(address, world.accountId))),
  hasReturned: () => false,
  refresh: async (_, refreshToken = '') => {
    if (world.isSignInRefused) {
      throw refuse('invalid_grant');
    }
    const form = {grant_type: 'refresh_token', refresh_token: refreshToken};
    const {status, tokens} = await duringCall(() => askToken(address, form)).catch(() => {
      throw new Error('No answer');
    });
    if (status !== 200) {
      throw refuse(tokens.error ?? 'server_error');
    }
    return toTokens(tokens);
  },
  endSession: async () => undefined,
};

export const watchReachability: WatchReachability = listener => {
  world.onNetwork = listener;
  listener(world.isConnected);
  return () => undefined;
};

/** Whoever holds this phone says "Yes", or "No" where that keeps what was captured. */
export const showAlert: ShowAlert = (title, message, buttons = []) => {
  const answer = /discard/i.test(`${title} ${message}`) ? 'No' : 'Yes';
  const button = buttons.find(({text}) => text === answer) ?? buttons.at(-1);
  setTimeout(() => button?.onPress?.());
};

export const getPosition: GetPosition = async () => ({
  coords: {
    latitude: world.latitude,
    longitude: 13.4,
    altitude: null,
    accuracy: null,
    heading: null,
    speed: null,
  },
  timestamp: Date.now(),
});

export const appInfo: AppInfo = {
  name: 'Quillora',
  applicationId: 'com.vorlan.react',
  version: '3.4.0',
  buildNumber: '1',
  system: 'web',
  systemVersion: 0,
  brand: '',
  model: '',
};

// What the program has no use for
const nothing = async () => undefined;
const never = () => () => undefined;
export const permissions = {check: async () => 'granted', request: async () => 'granted'};
export const analytics = {enable: nothing};
export const appStore = {
  getPageAddress: async () => null,
  isNewerVersionAvailable: async () => false,
};
export const callCamera = {reset: () => undefined};
export const callMonitor = {start: nothing};
export const calls = {endAll: () => undefined, isRingOverLock: () => false};
export const conferencing = {playSounds: () => undefined};
export const crashReports = {
  log: () => undefined,
  recordError: () => undefined,
  setUserId: () => undefined,
  setAttributes: () => undefined,
};
export const forgetPictures = nothing;
export const healthStore = {checkAccess: async () => false};
export const links = {getInitialLink: async () => null, onLink: never, canOpen: async () => false};
export const notices = {getInitialNotice: async () => null, onNoticePressed: never};
export const pushMessages = {
  getAddress: async () => 'phone',
  subscribeToTopic: nothing,
  unsubscribeFromTopic: nothing,
  onMessage: never,
  getInitialMessage: async () => null,
  onMessageOpened: never,
  setBadge: nothing,
  cancelAllNotices: nothing,
};
export const remoteConfig = {
  fetchAndActivate: nothing,
  getValue: () => ({value: '', source: 'static'}),
};
export const pictures = {findLeftCapture: async () => null};
export const keepAwake = {activate: () => undefined, deactivate: () => undefined};
export const saveToGallery = nothing;
export const drawUpright = async (path: string) => path;
