/*
 * Presents a participant's received stream through the track interface. Only `muted` can be
 * changed from outside; the other answers come from the constructor's arguments or are read from
 * the stream when asked.
 */
import type {JitsiTrack, MediaKind} from '../types';

/** A participant's camera or microphone, as it arrives here. */
export class RemoteTrack implements JitsiTrack {
  constructor(
    private readonly participantId: string,
    private readonly kind: MediaKind,
    private readonly stream: MediaStream,
    public muted: boolean,
  ) {}

  getId = () => this.stream.id;
  getType = () => this.kind;
  isLocal = () => false;
  isMuted = () => this.muted;
  getParticipantId = () => this.participantId;
  getVideoType = () => (this.kind === 'video' ? 'camera' : undefined);
  getOriginalStream = () => this.stream;
  /**
   * Null while the stream is still empty.
   */
  getTrack = () => this.stream.getTracks()[0] ?? null;
  dispose = async () => undefined;
}
