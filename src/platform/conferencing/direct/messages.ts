import type {ConferenceCommand, MediaKind} from '../types';

// What a browser and the service say to each other about the room of a call. The other end is the local
// service's `conferences/roomSocket`.

export type MediaState = Partial<Record<MediaKind, {muted: boolean}>>;

export type Signal = {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit | null;
  /** The other end can't be reached any more: call anew. */
  isLost?: boolean;
};

/** The camera of a participant whom the service only plays. Zoom in percent. */
export type PlayedCamera = {zoom: number; isLit: boolean};

export type MemberRecord = {
  id: string;
  name: string;
  role: string;
  tracks: MediaState;
  played?: PlayedCamera;
};

export type Statistics = {
  connectionQuality: number;
  packetLoss: {total: number};
  bitrate: {video: {upload: number; download: number}};
};

export type RoomMessage = {
  /** Comes first: the own participant id, and the key to come back with after a lost connection. */
  welcome?: {id: string; key: string};
  /** Everybody who is there: after `join`, and when one has come back. */
  joined?: MemberRecord[];
  arrived?: MemberRecord;
  left?: string;
  kicked?: boolean;
  /** The participant id of the sender of all that follows. */
  from?: string;
  signal?: Signal;
  tracks?: MediaState;
  played?: PlayedCamera;
  command?: {name: string} & ConferenceCommand;
  stats?: Statistics;
};

export type RoomRequest =
  | {join: MediaState}
  | {tracks: MediaState}
  | {to: string; signal: Signal}
  | {command: {name: string} & ConferenceCommand}
  | {stats: Statistics}
  | {kick: string}
  | {leave: true};
