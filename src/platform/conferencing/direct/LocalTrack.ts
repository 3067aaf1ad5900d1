import type {FacingMode, JitsiLocalTrack, MediaKind} from '../types';

export type CameraOptions = {facingMode?: FacingMode; resolution?: string};

export const openDevices = (devices: MediaKind[], {facingMode, resolution}: CameraOptions) =>
  navigator.mediaDevices.getUserMedia({
    audio: devices.includes('audio'),
    video: devices.includes('video') && {
      facingMode,
      height: resolution ? {ideal: Number(resolution)} : undefined,
    },
  });

/** Phones keep a stream in memory until it is released. */
type PhoneStream = MediaStream & {release?(): void};

const stop = (stream: PhoneStream | null) => {
  for (const track of stream?.getTracks() ?? []) {
    track.stop();
  }
  stream?.release?.();
};

/** What a track tells the conference that it is in. */
export type TrackOwner = {myUserId(): string; onLocalTrackChanged(track: LocalTrack): void};

/** The own camera or microphone. */
export class LocalTrack implements JitsiLocalTrack {
  owner?: TrackOwner;
  private isDisposed = false;
  /** Changes run one after the other: a camera takes a moment to open. */
  private lastChange: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly kind: MediaKind,
    private stream: MediaStream | null,
    private readonly options: CameraOptions = {},
  ) {}

  getId = () => this.stream?.id ?? null;
  getType = () => this.kind;
  isLocal = () => true;
  isMuted = () => !this.getTrack()?.enabled;
  getParticipantId = () => this.owner?.myUserId();
  getVideoType = () => (this.kind === 'video' ? 'camera' : undefined);
  getOriginalStream = () => this.stream;
  getTrack = () => this.stream?.getTracks()[0] ?? null;

  mute = () => this.change(true);
  unmute = () => this.change(false);

  dispose = async () => {
    this.isDisposed = true;
    stop(this.stream);
  };

  /** Takes the picture from the phone's other side, where the browser knows of one. */
  switchCamera = async (facingMode: FacingMode) => {
    this.options.facingMode = facingMode;
    await this.mute();
    await this.unmute();
  };

  private change(isMuted: boolean) {
    const carryOut = () => this.setMuted(isMuted);
    this.lastChange = this.lastChange.then(carryOut, carryOut);
    return this.lastChange;
  }

  private async setMuted(isMuted: boolean) {
    if (this.isDisposed || isMuted === this.isMuted()) {
      return;
    }
    const track = this.getTrack();
    if (this.kind === 'audio' && track) {
      track.enabled = !isMuted;
    } else if (isMuted) {
      // Only a camera that is let go switches its light off.
      stop(this.stream);
      this.stream = null;
    } else {
      const stream = await openDevices([this.kind], this.options);
      if (this.isDisposed) {
        stop(stream);
        return;
      }
      this.stream = stream;
    }
    this.owner?.onLocalTrackChanged(this);
  }
}

export const createLocalTracks = async ({
  devices,
  ...options
}: {devices: MediaKind[]} & CameraOptions) => {
  const stream = await openDevices(devices, options);
  return stream
    .getTracks()
    .map(track => new LocalTrack(track.kind as MediaKind, new MediaStream([track]), options));
};
