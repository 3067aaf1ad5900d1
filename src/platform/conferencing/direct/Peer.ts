import type {MediaKind} from '../types';
import type {Signal} from './messages';

const kinds: MediaKind[] = ['audio', 'video'];

type Tracks = Partial<Record<MediaKind, MediaStreamTrack | null>>;

/**
 * The line to one other browser. It has room for one microphone and one camera each way from the start:
 * what is switched on or off later takes its place without another agreement.
 */
export class Peer {
  private readonly connection = new RTCPeerConnection();
  private readonly received: Record<MediaKind, MediaStream> = {
    audio: new MediaStream(),
    video: new MediaStream(),
  };

  constructor(
    private readonly say: (signal: Signal) => void,
    private ownTracks: Tracks,
  ) {
    const {connection} = this;
    connection.onicecandidate = ({candidate}) => say({candidate: candidate?.toJSON() ?? null});
    connection.ontrack = ({track}) => {
      const stream = this.received[track.kind as MediaKind];
      stream.addTrack(track);
      // Browsers tell only of tracks that they have added themselves.
      stream.dispatchEvent(new Event('addtrack'));
    };
    connection.onconnectionstatechange = () => {
      if (connection.connectionState === 'failed') {
        this.callAgain();
      }
    };
  }

  /** For the newcomer: those who are there wait for the call. */
  async call() {
    for (const kind of kinds) {
      this.connection.addTransceiver(this.ownTracks[kind] ?? kind, {direction: 'sendrecv'});
    }
    await this.offer();
  }

  async hear({description, candidate, isLost}: Signal) {
    const {connection} = this;
    if (description?.type === 'offer') {
      await connection.setRemoteDescription(description);
      this.send(this.ownTracks);
      for (const transceiver of connection.getTransceivers()) {
        transceiver.direction = 'sendrecv';
      }
      await connection.setLocalDescription();
      this.say({description: connection.localDescription?.toJSON()});
    } else if (description) {
      await connection.setRemoteDescription(description);
    } else if (candidate) {
      await connection.addIceCandidate(candidate);
    } else if (isLost) {
      await this.callAgain();
    }
  }

  askForCall = () => this.say({isLost: true});

  /** Sends other devices from now on; null sends nothing. */
  send(tracks: Tracks) {
    this.ownTracks = {...this.ownTracks, ...tracks};
    for (const {sender, receiver} of this.connection.getTransceivers()) {
      const track = this.ownTracks[receiver.track.kind as MediaKind] ?? null;
      if (sender.track !== track) {
        void sender.replaceTrack(track).catch(() => undefined); // closed meanwhile
      }
    }
  }

  getStream = (kind: MediaKind) => this.received[kind];
  getStats = () => this.connection.getStats();
  close = () => this.connection.close();

  /** The side that called first calls again: two calls at once would get in each other's way. */
  private async callAgain() {
    const {connection} = this;
    const hasCalled = connection.localDescription?.type === 'offer';
    if (hasCalled) {
      connection.restartIce();
      await this.offer();
    } else {
      this.askForCall();
    }
  }

  private async offer() {
    await this.connection.setLocalDescription();
    this.say({description: this.connection.localDescription?.toJSON()});
  }
}
