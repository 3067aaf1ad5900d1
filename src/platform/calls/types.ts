/** What the phone's own call screen reported before the app's code ran. */
export type EarlyCallEvent =
  {kind: 'displayed'; callId: string; handle: string} | {kind: 'answered'; callId: string};

export type OutgoingCall = {
  callId: string;
  /** What the phone's list of calls keeps of it. */
  handle: string;
  shownName: string;
  hasVideo: boolean;
};

export type Calls = {
  /** Gives the events once: they are forgotten with it. */
  takeEarlyEvents(): Promise<EarlyCallEvent[]>;
  /** Shows a call that the user makes. */
  start(call: OutgoingCall): void;
  /** The other side is there: the phone counts the time from now on. */
  activate(callId: string): void;
  end(callId: string): void;
  endAll(): void;
  setMuted(callId: string, isMuted: boolean): void;
};
