import type {
  CommandListener,
  ConferenceParticipant,
  JitsiConference,
  JitsiTrack,
  MediaKind,
} from '../types';
import {Emitter} from './Emitter';
import {events} from './events';
import type {LocalTrack, TrackOwner} from './LocalTrack';
import type {MediaState, MemberRecord, RoomMessage, RoomRequest} from './messages';
import {Peer} from './Peer';
import {canDraw, PlayedPicture} from './playedCamera';
import {RemoteTrack} from './RemoteTrack';
import {createStatistics} from './statistics';

const {conference: event, connectionQuality: quality} = events;
const STATISTICS_PAUSE = 5_000;

type Member = ConferenceParticipant & {
  peer?: Peer;
  picture?: PlayedPicture;
  tracks: Partial<Record<MediaKind, RemoteTrack>>;
};

export type Line = {
  say(request: RoomRequest): void;
  getId(): string;
};

/** A call in which each browser sends picture and sound to every other one. */
export class DirectConference implements JitsiConference, TrackOwner {
  private readonly emitter = new Emitter();
  private readonly commands = new Emitter();
  private readonly members = new Map<string, Member>();
  private readonly localTracks = new Map<MediaKind, LocalTrack>();
  private readonly sumUp = createStatistics();
  private measuring?: ReturnType<typeof setInterval>;

  constructor(private readonly line: Line) {}

  on = (name: string, listener: Parameters<Emitter['on']>[1]) => this.emitter.on(name, listener);
  off = (name: string, listener: Parameters<Emitter['on']>[1]) => this.emitter.off(name, listener);
  addCommandListener = (name: string, listener: CommandListener) =>
    this.commands.on(name, listener);
  removeCommandListener = (name: string, listener: CommandListener) =>
    this.commands.off(name, listener);

  myUserId = () => this.line.getId();
  getParticipants = () => [...this.members.values()];
  getLocalTracks = () => [...this.localTracks.values()];

  join = () => this.line.say({join: this.getMediaState()});

  leave = async () => {
    this.line.say({leave: true});
    this.end();
  };

  addTrack = async (track: JitsiTrack) => {
    const own = track as LocalTrack;
    own.owner = this;
    this.localTracks.set(own.getType(), own);
    this.sendTracks();
    this.emitter.emit(event.TRACK_ADDED, own);
  };

  replaceTrack = async (_: JitsiTrack, newTrack: JitsiTrack) => this.addTrack(newTrack);

  onLocalTrackChanged = (track: LocalTrack) => {
    this.sendTracks();
    this.emitter.emit(event.TRACK_MUTE_CHANGED, track);
  };

  kickParticipant = (participantId: string) => this.line.say({kick: participantId});

  /** Nothing to choose: each `Peer` sends one picture, as large as its line can carry. */
  setReceiverConstraints = () => undefined;

  sendCommandOnce: JitsiConference['sendCommandOnce'] = (name, {value, attributes}) => {
    const texts = Object.entries(attributes).map(([key, text]) => [key, String(text)]);
    this.line.say({
      command: {name, value: String(value), attributes: Object.fromEntries(texts)},
    });
  };

  /** What the service says of the room. */
  hear({joined, arrived, left, kicked, from, ...news}: RoomMessage) {
    if (joined) {
      this.meet(joined);
    } else if (arrived) {
      this.add(arrived);
    } else if (left) {
      this.remove(left);
    } else if (kicked) {
      this.end(event.KICKED);
    } else if (from) {
      this.hearFrom(from, news);
    }
  }

  /** Closes the lines to all others, and reports why. */
  end(reason: string = event.CONFERENCE_LEFT) {
    if (this.measuring) {
      clearInterval(this.measuring);
      this.measuring = undefined;
    }
    for (const {peer, picture} of this.members.values()) {
      peer?.close();
      picture?.close();
    }
    this.members.clear();
    this.emitter.emit(reason);
  }

  private hearFrom(id: string, {signal, tracks, played, command, stats}: RoomMessage) {
    const member = this.members.get(id);
    if (command) {
      this.commands.emit(command.name, command, id);
    } else if (member && signal) {
      member.peer?.hear(signal).catch(error => console.warn('A line of the call', error));
    } else if (member && tracks) {
      this.follow(member, tracks);
    } else if (member && stats) {
      this.emitter.emit(quality.REMOTE_STATS_UPDATED, id, stats);
    } else if (member?.picture && played) {
      member.picture.camera = played;
    }
  }

  /** A newcomer calls everybody. After a lost connection only members who came meanwhile are new. */
  private meet(records: MemberRecord[]) {
    const isBack = this.measuring !== undefined;
    const present = new Set(records.map(({id}) => id));
    for (const id of [...this.members.keys()].filter(known => !present.has(known))) {
      this.remove(id);
    }
    for (const record of records) {
      const known = this.members.get(record.id);
      if (known) {
        this.follow(known, record.tracks);
      } else {
        const {peer} = this.add(record);
        // Members who came during a lost connection have called already: in vain.
        void (isBack ? peer?.askForCall() : peer?.call());
      }
    }
    if (isBack) {
      // What was switched on or off meanwhile reached nobody.
      this.sendTracks();
    } else {
      this.measuring = setInterval(() => this.measure(), STATISTICS_PAUSE);
      this.emitter.emit(event.CONFERENCE_JOINED);
    }
  }

  private add({id, name, role, tracks, played}: MemberRecord) {
    const isRecorder = id.startsWith('recorder_');
    const member: Member = {
      getId: () => id,
      getDisplayName: () => name,
      getRole: () => role,
      tracks: {},
      picture: played && canDraw ? new PlayedPicture(name, Number.parseInt(id, 10)) : undefined,
      peer:
        played || isRecorder
          ? undefined
          : new Peer(signal => this.line.say({to: id, signal}), this.getSentTracks()),
    };
    this.members.set(id, member);
    this.emitter.emit(event.USER_JOINED, id, member);
    this.follow(member, tracks);
    return member;
  }

  private remove(id: string) {
    const member = this.members.get(id);
    if (!member) {
      return;
    }
    this.follow(member, {});
    this.members.delete(id);
    member.peer?.close();
    member.picture?.close();
    this.emitter.emit(event.USER_LEFT, id, member);
  }

  /** Camera and microphone of a member, as the member says that they are. */
  private follow(member: Member, state: MediaState) {
    for (const kind of ['audio', 'video'] as const) {
      const track = member.tracks[kind];
      const isMuted = state[kind]?.muted;
      if (isMuted === undefined) {
        if (track) {
          member.tracks[kind] = undefined;
          this.emitter.emit(event.TRACK_REMOVED, track);
        }
      } else if (!track) {
        const stream =
          member.peer?.getStream(kind) ??
          (kind === 'video' ? member.picture?.stream : undefined) ??
          new MediaStream();
        const added = new RemoteTrack(member.getId(), kind, stream, isMuted);
        member.tracks[kind] = added;
        this.emitter.emit(event.TRACK_ADDED, added);
      } else if (track.muted !== isMuted) {
        track.muted = isMuted;
        this.emitter.emit(event.TRACK_MUTE_CHANGED, track);
      }
    }
  }

  private getMediaState(): MediaState {
    return Object.fromEntries(
      this.getLocalTracks().map(track => [track.getType(), {muted: track.isMuted()}]),
    );
  }

  private getSentTracks() {
    return Object.fromEntries(
      this.getLocalTracks().map(track => [track.getType(), track.getTrack()]),
    );
  }

  private sendTracks() {
    for (const {peer} of this.members.values()) {
      peer?.send(this.getSentTracks());
    }
    if (this.measuring) {
      this.line.say({tracks: this.getMediaState()});
    }
  }

  private async measure() {
    const lines = [...this.members].filter(([, {peer}]) => peer);
    const reports = await Promise.all(
      lines.map(async ([id, {peer}]) => [id, await peer?.getStats()] as const),
    );
    const {own, details} = this.sumUp(
      new Map(reports.filter((entry): entry is [string, RTCStatsReport] => Boolean(entry[1]))),
      this.myUserId(),
    );
    this.emitter.emit(quality.LOCAL_STATS_UPDATED, details);
    this.line.say({stats: own});
  }
}
