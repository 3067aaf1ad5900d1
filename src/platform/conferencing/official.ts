import type {
  CameraChange,
  ConferencingLibrary,
  JitsiConference,
  JitsiLocalTrack,
  JitsiTrack,
} from './types';

type Settings = Record<string, unknown>;
type OwnTrack = JitsiLocalTrack & {
  disposed?: boolean;
  conference?: unknown;
  _sendMuteStatus?(muted: boolean): void;
};

type OwnCall = JitsiConference & {_iceRestarts?: number; _delayedIceFailed?: {start(): void}};

/** The parts of the official library that are wanted here. Empty in a build without it. */
const loadParts = async () => {
  const [{default: library}, {default: conference}] = await Promise.all([
    import('lib-jitsi-meet/dist/esm/JitsiMeetJS.js'),
    import('lib-jitsi-meet/dist/esm/JitsiConference.js'),
  ]);
  return {library, conference};
};

/** The official library, where the build has it: see the README. */
export const loadOfficialLibrary = async (): Promise<ConferencingLibrary | undefined> => {
  const {library, conference} = await loadParts();
  return 'JitsiConnection' in library ? wrap(library as Library, conference) : undefined;
};

type Parts = Awaited<ReturnType<typeof loadParts>>;
type Library = Exclude<Parts['library'], Record<string, never>>;

const domainOf = ({hosts}: Settings) => (hosts as {domain: string} | undefined)?.domain;

/** Settings of the service that name the default bridge. Without them the library asks the connection's own. */
const defaultBridgeOnly = {conferenceRequestUrl: undefined, websocketKeepAliveUrl: undefined};

/**
 * The library asks for a new line once, when the bridge answers within a minute or so. After a longer loss the call
 * would look alive and stay silent: by then it is time to ask again.
 */
const LONGEST_LOSS = 100_000;

/** A camera that comes on after its track was disposed of would stay on: the library has forgotten it. */
const stopLateCamera = (track: OwnTrack) => {
  const unmute = track.unmute.bind(track);
  track.unmute = async () => {
    try {
      await unmute();
    } finally {
      if (track.disposed) {
        track.getTrack()?.stop();
      }
    }
  };
};

/** The library refuses while it renews the call's line: camera and microphone would stay on after the call. */
const disposeAlways = (track: OwnTrack) => {
  const dispose = track.dispose.bind(track);
  track.dispose = () =>
    dispose().catch(() => {
      track.conference = null;
      return dispose();
    });
};

/** Its calls, with the few changes that the service's clients have agreed on. */
const wrap = (library: Library, conference: Parts['conference']): ConferencingLibrary => {
  library.setLogLevel(library.logLevels.ERROR);
  let settings: Settings = {};

  class Connection extends library.JitsiConnection {
    constructor(appId: string | undefined, token: string | null, options: Settings) {
      const isDefaultBridge = domainOf(options) === domainOf(settings);
      super(appId, token, {
        ...settings,
        ...(!isDefaultBridge && defaultBridgeOnly),
        ...options,
        // The library's name for what older bridges' settings call "bosh".
        serviceUrl: options.bosh,
      });
    }

    override initJitsiConference(room: string, options: Settings): JitsiConference {
      // The library would draw ids at random; all clients of the service read the user from them.
      conference.resourceCreator = () =>
        `${options.nick}-${Math.random().toString(16).slice(2, 8)}`;
      const call: OwnCall = super.initJitsiConference(room, options);
      // The library tells the others that a track isn't muted only when the bridge, or the other, accepts
      // the media: the one who is called by another person directly would stay without a picture.
      call.on(library.events.conference.TRACK_ADDED, (track: OwnTrack) => {
        if (track.isLocal()) {
          track._sendMuteStatus?.(track.isMuted());
        }
      });
      const {CONNECTION_INTERRUPTED, CONNECTION_RESTORED} = library.events.conference;
      let loss: ReturnType<typeof setTimeout> | undefined;
      call.on(CONNECTION_INTERRUPTED, () => {
        clearTimeout(loss);
        loss = setTimeout(() => call._delayedIceFailed?.start(), LONGEST_LOSS);
      });
      call.on(CONNECTION_RESTORED, () => {
        clearTimeout(loss);
        // The library counts lost lines for as long as the call lasts, and gives up at the fourth.
        call._iceRestarts = 0;
      });
      return call;
    }
  }

  return {
    init: options => {
      settings = options;
      library.init(options);
    },
    createLocalTracks: async options => {
      const tracks = await library.createLocalTracks(options);
      for (const track of tracks) {
        stopLateCamera(track as OwnTrack);
        disposeAlways(track as OwnTrack);
      }
      return tracks;
    },
    JitsiConnection: Connection,
    events: library.events,
  };
};

/**
 * Takes the picture from another camera. The library can't turn a track to it, neither in browsers nor on
 * phones: a new track takes the place.
 */
export const replaceCamera = async (
  {createLocalTracks}: ConferencingLibrary,
  track: JitsiTrack,
  {conference, ...camera}: CameraChange,
) => {
  const old = track as JitsiLocalTrack;
  // Few phones open both cameras at once.
  await old.mute();
  let newTrack: JitsiTrack | undefined;
  try {
    [newTrack] = await createLocalTracks({devices: ['video'], ...camera});
    await conference?.replaceTrack(old, newTrack);
    await old.dispose();
    return newTrack;
  } catch (failure) {
    await newTrack?.dispose();
    await old.unmute();
    throw failure;
  }
};
