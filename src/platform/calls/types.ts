import type {Notice} from '../notices/types';

/** What a push told of a call. */
export type CallData = Record<string, string>;

/** A call that somebody else has started. */
export type IncomingCall = {
  callId: string;
  /** What the phone's list of calls keeps of it. */
  handle: string;
  shownName: string;
  /** The address of the picture that the call shows. */
  picture?: string;
  /** The app's own component that rings where the system has no screen for it. It is given `data`. */
  screen: string;
  /** Comes back with the answer, also when the phone has ended the app meanwhile. */
  data: CallData;
  /** What stays in the phone's list of notices when nobody answers. */
  missed: Omit<Notice, 'id'>;
};

export type AnsweredCall = Pick<IncomingCall, 'callId' | 'data'>;

export type OutgoingCall = Pick<IncomingCall, 'callId' | 'handle' | 'shownName'> & {
  hasVideo: boolean;
};

/** The phone's own calls: those that ring, and the one that the user is in. */
export type Calls = {
  /**
   * Rings for 50 seconds at most, and leaves a notice if nobody answers. Stays silent for the call that the
   * user is in; an iPhone does so for each other one too, as it shows one at a time.
   */
  ring(call: IncomingCall): Promise<void>;
  /** The user takes the call on a screen or notice of the app's own. */
  answer(call: IncomingCall): void;
  /** Also tells of a call that was taken before, as when its answer started the app, unless it is over. */
  onAnswered(listener: (data: CallData) => void): () => void;
  /** Leaves a call alone that the user has taken already. */
  stopRinging(callId: string): void;
  /**
   * From the screen that rings where the system has none. Settles when the user has unlocked the phone and
   * the app is in front.
   */
  openApp(): Promise<void>;
  /** That screen lies over the locked phone. The app counts as in front then, though nobody sees it. */
  isRingOverLock(): boolean;

  /** Shows a call that the user makes, or joins in the app: what rings for it falls silent. */
  start(call: OutgoingCall): void;
  /** The other side is there: the phone counts the time from now on. */
  activate(callId: string): void;
  /** Ends a call that rings or runs. */
  end(callId: string): void;
  endAll(): void;
  /** The user has hung up, or it was ended here. */
  isOver(callId: string): boolean;
  setMuted(callId: string, isMuted: boolean): void;

  /** The user has hung up on the phone's call screen, on a headset or in a car. */
  onHungUp(listener: (callId: string) => void): () => void;
  onMuted(listener: (callId: string, isMuted: boolean) => void): () => void;
};

/** Where the sound of a call can go. */
export type AudioRoute = {
  /** "Speaker", "Phone", or what the headset calls itself. */
  name: string;
  type: string;
  selected: boolean;
};

export type AudioRoutes = {
  list(): Promise<AudioRoute[]>;
  /** Sends the sound of the phone's call there. */
  use(name: string): Promise<void>;
  /**
   * `output` is "EARPIECE" when an Android phone has fallen back to it; `reason` tells an added route
   * (1) and a removed one (2) from other changes.
   */
  onChange(listener: (output: string, reason: number) => void): () => void;
};
