type Listener = (...args: unknown[]) => void;

/** One connection of the hub library, as far as tests need it. */
export class FakeConnection {
  isStopped = false;
  state: 'Connected' | 'Reconnecting' = 'Connected';
  /** The methods that the hub refuses. */
  refused: unknown[] = [];
  invocations: unknown[][] = [];
  private handlers = new Map<string, Set<Listener>>();
  private callbacks: Record<string, Listener[]> = {};

  constructor(private readonly startResult: Promise<void>) {}

  start = () => this.startResult;

  stop = async () => {
    this.isStopped = true;
    this.report('close');
  };

  on = (event: string, handler: Listener) =>
    void this.handlers.set(event, (this.handlers.get(event) ?? new Set()).add(handler));

  off = (event: string, handler?: Listener) =>
    void (handler ? this.handlers.get(event)?.delete(handler) : this.handlers.delete(event));

  onclose = (callback: Listener) => this.register('close', callback);
  onreconnecting = (callback: Listener) => this.register('reconnecting', callback);
  onreconnected = (callback: Listener) => this.register('reconnected', callback);

  invoke = async (...invocation: unknown[]) => {
    if (this.state !== 'Connected') {
      throw new Error('Not connected');
    }
    this.invocations.push(invocation);
    if (this.refused.includes(invocation[0])) {
      throw new Error('Refused');
    }
    return 'done';
  };

  /** The service sends an event. */
  send(event: string, ...args: unknown[]) {
    for (const handler of this.handlers.get(event) ?? []) {
      handler(...args);
    }
  }

  report(kind: 'close' | 'reconnecting' | 'reconnected') {
    for (const callback of this.callbacks[kind] ?? []) {
      callback();
    }
  }

  private register(kind: string, callback: Listener) {
    this.callbacks[kind] = [...(this.callbacks[kind] ?? []), callback];
  }
}

/** How the next connections start, in turn; after the last one all succeed. */
export const starts: Promise<void>[] = [];
/** All that were made, oldest first. */
export const connections: FakeConnection[] = [];

// Under the names of the hub library, in whose place tests put this module
export const LogLevel = {None: 6};
export class HubConnectionBuilder {
  withUrl = () => this;
  configureLogging = () => this;
  withAutomaticReconnect = () => this;
  withServerTimeout = () => this;
  build = () => {
    const connection = new FakeConnection(starts.shift() ?? Promise.resolve());
    connections.push(connection);
    return connection;
  };
}
