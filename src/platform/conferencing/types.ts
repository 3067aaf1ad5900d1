// The official conferencing library in its own words: no more of it than the client calls.

export type MediaKind = 'audio' | 'video';
/** The camera at the user's side of the phone, or the one at its back. */
export type FacingMode = 'user' | 'environment';

export type JitsiTrack = {
  /** Null for an own camera that is off: it has no stream then. */
  getId(): string | null;
  getType(): MediaKind;
  isLocal(): boolean;
  isMuted(): boolean;
  /** Absent for an own track until a conference has it. */
  getParticipantId(): string | null | undefined;
  getVideoType(): string | undefined;
  /** What a video view draws. Another one each time that the camera is switched on. */
  getOriginalStream(): MediaStream | null | undefined;
  /** The system's own track. */
  getTrack(): MediaStreamTrack | null | undefined;
  dispose(): Promise<unknown>;
};

export type JitsiLocalTrack = JitsiTrack & {mute(): Promise<unknown>; unmute(): Promise<unknown>};

export type ConferenceParticipant = {
  getId(): string;
  getDisplayName(): string | undefined;
  getRole(): string;
};

/** Attributes arrive as text, whatever was sent. */
export type ConferenceCommand = {value: string; attributes: Record<string, string>};
/** `participantId` is the sender's, from the signalling: nobody can claim another one. */
export type CommandListener = (command: ConferenceCommand, participantId: string) => void;

// biome-ignore lint/suspicious/noExplicitAny: each event brings values of its own
export type LibraryListener = (...values: any[]) => void;

export type JitsiConference = {
  join(): void;
  leave(): Promise<unknown>;
  myUserId(): string | null;
  getLocalTracks(): JitsiTrack[];
  getParticipants(): ConferenceParticipant[];
  addTrack(track: JitsiTrack): Promise<unknown>;
  replaceTrack(oldTrack: JitsiTrack, newTrack: JitsiTrack): Promise<unknown>;
  kickParticipant(participantId: string, reason?: string): void;
  /** Whose pictures the bridge sends in which size. */
  setReceiverConstraints(constraints: {
    defaultConstraints?: {maxHeight: number};
    constraints?: Record<string, {maxHeight: number}>;
  }): void;
  on(event: string, listener: LibraryListener): void;
  off(event: string, listener: LibraryListener): void;
  addCommandListener(name: string, listener: CommandListener): void;
  removeCommandListener(name: string, listener: CommandListener): void;
  sendCommandOnce(
    name: string,
    command: {value: string; attributes: Record<string, unknown>; children?: unknown[]},
  ): void;
};

export type JitsiConnection = {
  connect(): void;
  disconnect(): unknown;
  initJitsiConference(room: string, options: Record<string, unknown>): JitsiConference;
  addEventListener(event: string, listener: LibraryListener): void;
  removeEventListener(event: string, listener: LibraryListener): void;
};

export type ConferencingLibrary = {
  init(options: Record<string, unknown>): void;
  createLocalTracks(options: {
    devices: MediaKind[];
    facingMode?: FacingMode;
    resolution?: string;
  }): Promise<JitsiTrack[]>;
  JitsiConnection: new (
    appId: string | undefined,
    token: string | null,
    options: Record<string, unknown>,
  ) => JitsiConnection;
  events: Record<'conference' | 'connection' | 'connectionQuality', Record<string, string>>;
};

export type CameraChange = {
  facingMode: FacingMode;
  resolution?: string;
  /** The call that the track is in. */
  conference: JitsiConference | null;
};

export type Conferencing = {
  /** Loads the library with the first call: it is large. Fails in a build that can't call. */
  load(): Promise<ConferencingLibrary>;
  /** Gives the track that shows the picture from now on: it can be another one. */
  switchCamera(track: JitsiTrack, change: CameraChange): Promise<JitsiTrack>;
  /** The microphones of others that are to be heard now, and no others. Phones play them by themselves. */
  playSounds(tracks: JitsiTrack[]): void;
};
