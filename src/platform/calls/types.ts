/** What the phone's own call screen reported before the app's code ran. */
export type EarlyCallEvent =
  {kind: 'displayed'; callId: string; handle: string} | {kind: 'answered'; callId: string};

export type Calls = {
  /** Gives the events once: they are forgotten with it. */
  takeEarlyEvents(): Promise<EarlyCallEvent[]>;
};
