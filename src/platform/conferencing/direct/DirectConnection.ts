import type {JitsiConnection, LibraryListener} from '../types';
import {DirectConference} from './DirectConference';
import {Emitter} from './Emitter';
import {events} from './events';
import type {RoomMessage, RoomRequest} from './messages';

const {connection: event} = events;

/** For as long the room keeps the place of a member without a network. */
const LONGEST_ABSENCE = 20_000;
const PAUSE = 1_000;

type Options = {bosh?: string; hosts?: {domain?: string}};

/** The line to the room in which browsers find each other. It comes back by itself after a lost network. */
export class DirectConnection implements JitsiConnection {
  private readonly emitter = new Emitter();
  private socket?: WebSocket;
  private conference?: DirectConference;
  private member?: {id: string; key: string};
  private lostAt?: number;
  private isEnded = false;

  constructor(
    _appId: string | undefined,
    private readonly token: string | null,
    private readonly options: Options,
  ) {}

  addEventListener = (name: string, listener: LibraryListener) => this.emitter.on(name, listener);
  removeEventListener = (name: string, listener: LibraryListener) =>
    this.emitter.off(name, listener);

  connect = () => {
    const {bosh = '', hosts} = this.options;
    const room = /[?&]room=([^&]*)/.exec(bosh)?.[1] ?? '';
    const query = new URLSearchParams({
      room: decodeURIComponent(room),
      token: this.token ?? '',
      key: this.member?.key ?? '',
    });
    // On the own machine nobody can listen in.
    const scheme = /^(localhost|127\.0\.0\.1)(:|$)/.test(hosts?.domain ?? '') ? 'ws' : 'wss';
    const socket = new WebSocket(`${scheme}://${hosts?.domain}/conference-service?${query}`);
    this.socket = socket;
    socket.onmessage = ({data}) => this.hear(JSON.parse(data));
    socket.onclose = () => this.onClosed();
  };

  disconnect = async () => {
    this.isEnded = true;
    this.socket?.close(1000);
    this.emitter.emit(event.CONNECTION_DISCONNECTED);
  };

  initJitsiConference = () => {
    this.conference = new DirectConference({
      say: request => this.say(request),
      getId: () => this.member?.id ?? '',
    });
    return this.conference;
  };

  private say(request: RoomRequest) {
    if (this.socket?.readyState === WebSocket.OPEN) {
      this.socket.send(JSON.stringify(request));
    }
  }

  private hear(message: RoomMessage) {
    if (!message.welcome) {
      this.conference?.hear(message);
      return;
    }
    const {member} = this;
    if (member && member.id !== message.welcome.id) {
      // The room has given the place away.
      this.fail();
      return;
    }
    this.member = message.welcome;
    this.lostAt = undefined;
    if (!member) {
      this.emitter.emit(event.CONNECTION_ESTABLISHED, message.welcome.id);
    }
  }

  private onClosed() {
    if (this.isEnded) {
      return;
    }
    this.lostAt ??= Date.now();
    if (this.member && Date.now() - this.lostAt < LONGEST_ABSENCE) {
      setTimeout(() => this.isEnded || this.connect(), PAUSE);
    } else {
      this.fail();
    }
  }

  private fail() {
    this.isEnded = true;
    this.socket?.close(1000);
    this.emitter.emit(event.CONNECTION_FAILED, 'connection.droppedError');
  }
}
