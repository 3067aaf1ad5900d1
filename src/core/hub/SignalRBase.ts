import type {HubConnection} from '@microsoft/signalr';
import {timeLimits} from '@/core/api/timeLimits';
import {withinTime} from '@/core/api/withinTime';
import type {IIdentityService} from '@/core/auth/types';
import type {IConfigService} from '@/core/config/ConfigService';
import type {ISignalRHttpClient} from './SignalRHttpClient';
import type {SignalrEvent} from './signalrEvents';

// biome-ignore lint/suspicious/noExplicitAny: each event brings arguments of its own
export type HubEventHandler = (...args: any[]) => void;
type ConnectionCallback = () => void;
type Message = [method: string, ...args: unknown[]];

/** The service is quiet while nothing happens; only this long a silence means a lost connection. */
const SERVER_TIMEOUT = 1_800_000;

const warnOfFailure = ([, ...args]: Message) =>
  console.warn(`SignalR invoke fail:${args.join(',')}`);

const notWanted = () => new Error('The connection to the hub is no longer wanted.');

const noCallbacks = () => ({
  close: new Set<ConnectionCallback>(),
  reconnecting: new Set<ConnectionCallback>(),
  reconnected: new Set<ConnectionCallback>(),
});

/**
 * The one live connection to the service. What screens registered belongs to this object and moves
 * along when a new connection takes the place of the old one.
 */
export class SignalRBase {
  private connection?: HubConnection;
  private handlers = new Map<string, Set<HubEventHandler>>();
  /** What the hub hasn't heard, oldest first. */
  private untold: Message[] = [];
  private callbacks = noCallbacks();
  /** Counts connects and disconnects: a connect that is no longer the last one gives up. */
  private turn = 0;
  private ahead?: {tenantSubdomain: string; connecting: Promise<void>};
  /** Settles the promise of the last `init`. */
  private lastConnect?: {resolve: (end: Promise<void>) => void; reject: (error: Error) => void};

  constructor(
    private readonly httpClient: ISignalRHttpClient,
    private readonly configService: Pick<IConfigService, 'get'>,
    private readonly identityService: Pick<
      IIdentityService,
      'getAccessToken' | 'refreshAccessToken'
    >,
  ) {
    httpClient.onUnauthorizedError = token => this.identityService.refreshAccessToken(token);
  }

  /**
   * Connects; after a failure it tries again with a new token. A connect that a newer one overtakes
   * ends as the newer one does: its own failure would say that the hub can't be reached.
   */
  init(tenantSubdomain: string, retries = 1) {
    const {ahead} = this;
    this.ahead = undefined;
    if (ahead?.tenantSubdomain === tenantSubdomain) {
      return ahead.connecting;
    }
    this.turn += 1;
    const overtaken = this.lastConnect;
    const connecting = new Promise<void>((resolve, reject) => {
      this.lastConnect = {resolve, reject};
      this.tryToOpen(tenantSubdomain, retries, this.turn).then(resolve, reject);
    });
    overtaken?.resolve(connecting);
    return connecting;
  }

  /** Connects before anybody has asked for it: the next `init` ends as this one does. */
  connectAhead(tenantSubdomain: string) {
    const connecting = this.init(tenantSubdomain);
    connecting.catch(() => undefined); // `init` hands the failure on
    this.ahead = {tenantSubdomain, connecting};
  }

  /** For a start that goes on offline: no `init` follows `connectAhead`. */
  async forgetAhead() {
    if (this.ahead) {
      await this.disconnect();
    }
  }

  async disconnect() {
    this.untold = [];
    this.ahead = undefined;
    this.turn += 1;
    this.lastConnect?.reject(notWanted());
    const {connection} = this;
    this.connection = undefined;
    // Handlers stay until their screens take them back: one that is frozen behind another screen
    // hears nothing of a lost network, and wouldn't register again.
    this.callbacks = noCallbacks();
    // Not waited for: a connection that is being made stops only when its request has ended, and a
    // poor network can take more than a minute for that.
    this.stop(connection);
  }

  on(event: SignalrEvent, handler: HubEventHandler) {
    if (this.connection) {
      this.handlers.set(event, (this.handlers.get(event) ?? new Set()).add(handler));
      this.connection.on(event, handler);
    }
  }

  off(event: SignalrEvent, handler: HubEventHandler) {
    this.handlers.get(event)?.delete(handler);
    this.connection?.off(event, handler);
  }

  /** Runs when the connection is lost for good, not when it was ended on purpose. */
  onclose(callback: ConnectionCallback) {
    this.register('close', callback);
  }

  onReconnecting(callback: ConnectionCallback) {
    this.register('reconnecting', callback);
  }

  onReconnected(callback: ConnectionCallback) {
    this.register('reconnected', callback);
  }

  /** Never fails: with no connection, a refusal or silence, the answer is nothing. */
  async invoke(...message: Message): Promise<unknown> {
    try {
      const {connection} = this;
      if (!connection) {
        throw new Error('There is no connection to the hub.');
      }
      return await withinTime({timeLimit: timeLimits.call}, () => connection.invoke(...message));
    } catch {
      warnOfFailure(message);
    }
  }

  /**
   * For what has changed at the service and only this client tells the others. What the hub doesn't hear
   * waits for `tellAgain`, and later messages wait behind it.
   */
  tell(...message: Message) {
    // A disconnect begins a new list: what is under way then belongs to its own user and tenant.
    const {connection, untold} = this;
    if (untold.length > 0) {
      untold.push(message);
      return;
    }
    connection?.invoke(...message).catch(() => {
      // A refusal comes over a connection that stands: it would be refused again.
      if (String(connection.state) === 'Connected') {
        warnOfFailure(message);
      } else {
        untold.push(message);
      }
    });
  }

  /** For each new connection, in the old order. */
  tellAgain() {
    for (const message of this.untold.splice(0)) {
      this.tell(...message);
    }
  }

  private register(kind: keyof typeof this.callbacks, callback: ConnectionCallback) {
    if (this.connection) {
      this.callbacks[kind].add(callback);
    }
  }

  private async tryToOpen(tenantSubdomain: string, retries: number, turn: number): Promise<void> {
    for (let left = retries; ; left -= 1) {
      try {
        return await this.open(tenantSubdomain, turn);
      } catch (error) {
        if (left <= 0 || turn !== this.turn) {
          throw error;
        }
        // Without an answer the old token may still be good: the second try finds out.
        await this.identityService.refreshAccessToken().catch(() => undefined);
      }
    }
  }

  private async open(tenantSubdomain: string, turn: number) {
    const {apiHost} = await this.configService.get();
    // Loaded here and not at the start, which doesn't need it.
    const {HubConnectionBuilder, LogLevel} = await import('@microsoft/signalr');
    if (turn !== this.turn) {
      throw notWanted();
    }
    // A host that was typed by hand may end with a slash.
    const connection = new HubConnectionBuilder()
      .withUrl(`${apiHost.replace(/\/+$/, '')}/vorlan`, {
        httpClient: this.httpClient,
        accessTokenFactory: async () => (await this.identityService.getAccessToken()) ?? '',
        headers: {'X-Tenant-Subdomain': tenantSubdomain},
      })
      .configureLogging(LogLevel.None)
      .withAutomaticReconnect()
      .withServerTimeout(SERVER_TIMEOUT)
      .build();
    this.replaceConnection(connection);
    await connection.start();
  }

  private replaceConnection(connection: HubConnection) {
    const previous = this.connection;
    this.connection = connection;
    for (const [event, handlers] of this.handlers) {
      previous?.off(event);
      for (const handler of handlers) {
        connection.on(event, handler);
      }
    }
    connection.onreconnecting(() => this.report(connection, 'reconnecting'));
    connection.onreconnected(() => this.report(connection, 'reconnected'));
    connection.onclose(() => this.report(connection, 'close'));
    this.stop(previous);
  }

  private report(connection: HubConnection, kind: keyof typeof this.callbacks) {
    if (connection !== this.connection) {
      return;
    }
    const callbacks = this.callbacks[kind];
    if (kind === 'close') {
      this.ahead = undefined;
      // `SignalRConnectionEvents` and `hubRecoverySaga` register anew for each connection.
      this.callbacks = noCallbacks();
    }
    for (const callback of callbacks) {
      callback();
    }
  }

  private async stop(connection?: HubConnection) {
    try {
      await connection?.stop();
    } catch (error) {
      console.warn('Failed to disconnect from SignalR', error);
    }
  }
}
