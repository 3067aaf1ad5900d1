import {mkdirSync, mkdtempSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {pathToFileURL} from 'node:url';

export type System = 'android' | 'ios';

export type Alert = {
  title: string;
  message: string;
  buttons: string[];
  press(index: number): void;
  /** Closes it without an answer. */
  dismiss(): void;
};

export type Picture = {path: string; mime: string; name: string; size: number};

/** Something in the phone's list of notices. */
export type Notice = {
  id: string;
  title?: string;
  body?: string;
  data: Record<string, string>;
  isPush: boolean;
  /** Android's notice of a call that rings. */
  call?: CallNotice;
};

type PressAction = {id: string; launchActivity?: string};

/** As the app describes it. */
export type CallNotice = Pick<Notice, 'id' | 'title' | 'body' | 'data'> & {
  android: {
    pressAction: PressAction;
    actions: {title: string; pressAction: PressAction}[];
    fullScreenAction: {mainComponent: string};
    /** It doesn't ring, but tells of work that goes on. */
    asForegroundService?: boolean;
  };
};

export type ScreenOverLock = {
  /** Of its notice, with which it goes. */
  id: string;
  /** Leads into the app when the phone is unlocked. */
  openApp(): void;
  close(): void;
};

/** A call on the phone's own call screen, and what its user can do there. */
export type ShownCall = {
  name: string;
  /** "dials": nobody has told the phone that it is connected, so it ends by itself after a minute. */
  state: 'rings' | 'dials' | 'runs' | 'held';
  isMuted: boolean;
  answer(): void;
  hangUp(): void;
  mute(isMuted: boolean): void;
  /** Android's user takes a phone call. This one stays held also when that is over. */
  hold(): void;
  /** Nobody has answered. */
  ringOut(): void;
};

/** How things stand with a permission, also as the answer to the phone's question. */
export type Permission = 'granted' | 'denied' | 'blocked' | 'swiped away';

/** What the phone's health store holds, in the units in which people speak of it. */
export type Measured = {measure: string; time: number; value: number};

/** A phone with all that it keeps while the app isn't running. */
export const createDevice = (system: System, serviceAddress: string) => {
  const folder = mkdtempSync(join(tmpdir(), `phone-${system}-`));
  for (const name of ['documents', 'cache', 'databases', 'gallery']) {
    mkdirSync(join(folder, name));
  }
  return {
    system,
    serviceAddress,
    folder,
    addressOf: (path: string) => pathToFileURL(join(folder, path)).href,

    /** Android's own count of its versions: 33 is Android 13. */
    version: 36,
    isConnected: true,
    network: 'wifi' as 'wifi' | 'cellular',
    isLocked: false,
    /** Only an iPhone's app is "inactive": it is to be seen, but the phone takes the touches. */
    state: 'active' as 'active' | 'inactive' | 'background' | 'closed',
    /** Another app or a question of the phone comes in front of this one, or goes. */
    changeState: (_state: 'active' | 'inactive' | 'background'): void => undefined,
    /** What the app was started with. */
    startLink: null as string | null,
    /** The press on a notice that the phone remembers until the app has taken it. */
    lastPress: null as Notice | null,

    secrets: new Map<string, {value: string; isReadWhenLocked: boolean}>(),
    permissions: {} as Record<string, Permission>,
    /** What the user answers to each question for a permission. */
    answersPermissions: 'granted' as Permission,
    /** What happens until the user answers it. */
    readQuestion: async (): Promise<void> => undefined,

    measured: [] as Measured[],

    alerts: [] as Alert[],
    notices: [] as Notice[],
    /** Those that show when their time has come. */
    planned: [] as Notice[],
    badge: 0,
    /** The push topics that the app follows. */
    topics: new Set<string>(),

    /** Why the screen doesn't go dark by itself. */
    awakeFor: new Set<string>(),
    /** Tasks of the script. Behind other apps, Android lets its timers run only while there is one. */
    tasks: new Set<number>(),
    /** What the app plays right now. */
    sounding: new Set<{pause(): void}>(),
    /** What the phone's sound is set up for. Only for a call does an iPhone lend its microphone. */
    soundMode: 'media' as 'media' | 'call' | 'off',
    /** Where the sound of calls has gone, one after the other. */
    soundWays: [] as ('loudspeaker' | 'ear')[],
    hasUsbHeadset: false,
    /** The phone sends the sound of a call there. */
    plugUsbHeadset: (): void => undefined,

    /** Cameras and microphones that a call has open, by their track. */
    capturing: new Map<string, 'audio' | 'video'>(),
    calls: new Map<string, ShownCall>(),
    /** Android shows a call over the lock. */
    openOverLock: (_call: CallNotice): void => undefined,
    /** Tells the app that the notice of its work shows. */
    beginWork: (_notice: CallNotice): void => undefined,
    /** The calls that it shows so, the last one on top. */
    overLock: [] as ScreenOverLock[],

    /** What the app handed to the phone: links to open, texts and files to share. */
    opened: [] as string[],
    shared: [] as string[],
    copied: '',

    /** What the camera takes next, and what the user picks from the gallery. */
    pictures: [] as Picture[],
    /** Fetches what the user picked, when it lies in the cloud. */
    download: async (): Promise<void> => undefined,
    /** Tells the app that a file was moved. */
    confirmMove: async (): Promise<void> => undefined,
    /** Android then ends the app that it can't see, also behind the camera. */
    isShortOfMemory: false,
    /** The user's own pictures, as far as the app added them. */
    gallery: [] as string[],
    /** A web page that Android's user has left open, in a task of its own. */
    leftPage: null as string | null,
    /** Shows a page of the identity server; gives where it led to in the end. */
    browse: async (_page: string): Promise<string | null> => null,
  };
};

export type Device = ReturnType<typeof createDevice>;
