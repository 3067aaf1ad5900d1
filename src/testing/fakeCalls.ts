import {events} from '@/platform/conferencing/direct/events';
import type {
  CommandListener,
  ConferencingLibrary,
  JitsiConference,
  JitsiConnection,
  JitsiLocalTrack,
  LibraryListener,
  MediaKind,
} from '@/platform/conferencing/types';

const createEmitter = () => {
  const listeners = new Map<string, Set<LibraryListener>>();
  return {
    add: (name: string, listener: LibraryListener) =>
      void listeners.set(name, (listeners.get(name) ?? new Set()).add(listener)),
    remove: (name: string, listener: LibraryListener) => void listeners.get(name)?.delete(listener),
    emit: (name: string, ...values: unknown[]) => {
      for (const listener of listeners.get(name) ?? []) {
        listener(...values);
      }
    },
  };
};

export const fakeTrack = (kind: MediaKind, participantId?: string) => {
  let isMuted = false;
  const set = (value: boolean) => async () => {
    isMuted = value;
  };
  return {
    getId: () => `${kind}-of-${participantId}`,
    getType: () => kind,
    isLocal: () => !participantId,
    isMuted: () => isMuted,
    getParticipantId: () => participantId,
    getVideoType: () => undefined,
    getOriginalStream: () => null,
    getTrack: () => ({}) as MediaStreamTrack,
    mute: jest.fn(set(true)),
    unmute: jest.fn(set(false)),
    dispose: jest.fn(async () => undefined),
  } satisfies JitsiLocalTrack;
};

/** A library for calls in which a test plays the bridge: it reports what happens there by its name. */
export const createFakeLibrary = () => {
  const connection = createEmitter();
  const conference = createEmitter();
  const commands = createEmitter();
  const others: string[] = [];
  const tracks: ReturnType<typeof fakeTrack>[] = [];

  const joined: JitsiConference = {
    join: jest.fn(),
    leave: jest.fn(async () => undefined),
    myUserId: () => '7-me',
    getLocalTracks: () => tracks,
    getParticipants: () =>
      others.map(id => ({getId: () => id, getDisplayName: () => id, getRole: () => 'none'})),
    addTrack: jest.fn(async track => void tracks.push(track as never)),
    replaceTrack: jest.fn(async () => undefined),
    kickParticipant: jest.fn(),
    setReceiverConstraints: jest.fn(),
    on: conference.add,
    off: conference.remove,
    addCommandListener: commands.add,
    removeCommandListener: commands.remove,
    sendCommandOnce: jest.fn(),
  };
  const open: JitsiConnection = {
    connect: jest.fn(),
    disconnect: jest.fn(),
    initJitsiConference: () => joined,
    addEventListener: connection.add,
    removeEventListener: connection.remove,
  };
  const library: ConferencingLibrary = {
    init: jest.fn(),
    createLocalTracks: jest.fn(async ({devices}) => devices.map(kind => fakeTrack(kind))),
    JitsiConnection: jest.fn(() => open) as never,
    events,
  };
  return {
    library,
    connection: open,
    conference: joined,
    report: (name: string, ...values: unknown[]) => {
      connection.emit(name, ...values);
      conference.emit(name, ...values);
    },
    /** Somebody comes into the call, or leaves it. */
    come: (id: string) => {
      others.push(id);
      conference.emit('USER_JOINED', id, joined.getParticipants().at(-1));
    },
    leave: (id: string) => {
      others.splice(others.indexOf(id), 1);
      conference.emit('USER_LEFT', id);
    },
    command: (name: string, from: string, command: Partial<Parameters<CommandListener>[0]> = {}) =>
      commands.emit(name, {value: '7', attributes: {}, ...command}, from),
  };
};
