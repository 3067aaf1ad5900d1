import {until} from './until';

type Answer = {
  method?: string;
  path: string;
  /** 0: no answer at all. */
  status: number;
  body?: unknown;
  times?: number;
  delay?: number;
};
type PushMessage = {
  messageId: string;
  title?: string;
  body?: string;
  data: Record<string, string>;
};
export type ReceivedCall = {
  method: string;
  path: string;
  status: number;
  tenant?: string;
  user?: string;
};
/** One that the service keeps; `vendorType` tells the kind of store that it came from. */
export type Measurement = {
  userId: number;
  measureId: number;
  createdOn: string;
  vendorType: number | null;
};
export type SentMessage = {kind: 'mail' | 'sms'; to: string; text: string; link: string};
export type Note = {kind: string; detail: unknown};

/** What the local service's control page does, for journeys: it plays the world around the phone. */
export const controlOf = (address: string) => {
  const call = async (method: string, path: string, body?: object) => {
    const response = await fetch(`${address}/control/${path}`, {
      method,
      headers: body && {'Content-Type': 'application/json'},
      body: body && JSON.stringify(body),
    });
    const text = await response.text();
    if (!response.ok) {
      throw new Error(`${method} /control/${path} answered ${response.status}: ${text}`);
    }
    return text ? JSON.parse(text) : undefined;
  };
  const notes = (): Promise<Note[]> => call('GET', 'notes');

  return {
    /** Everybody's network: REST, identity and hub go unanswered, the client's own files still come. */
    goOffline: () => call('POST', 'network', {isConnected: false}),
    goOnline: () => call('POST', 'network', {isConnected: true}),

    /** `await control.answerNext({path: '/api/account/me', status: 500})` breaks the next such call. */
    answerNext: (answer: Answer) => call('POST', 'answers', answer),
    forgetAnswers: () => call('DELETE', 'answers'),

    expireTokens: () => call('POST', 'tokens', {expireNow: true}),
    refuseRefresh: (refuseRefresh = true) => call('POST', 'tokens', {refuseRefresh}),

    push: (push: {
      topic?: string;
      device?: string;
      message: PushMessage;
      /** "started" and "answered": the press, or the taken call, starts the app. */
      how: 'foreground' | 'opened' | 'started' | 'answered';
    }) => call('POST', 'push', push),
    /** The push topics that each phone follows. */
    devices: (): Promise<{device: string; topics: string[]}[]> => call('GET', 'devices'),
    openLink: (url: string, device?: string) => call('POST', 'link', {url, device}),
    pressBack: (device?: string) => call('POST', 'back', {device}),
    /** On the phone's own call screen. */
    onCallScreen: (action: 'answer' | 'end' | 'mute' | 'unmute', device?: string) =>
      call('POST', 'call', {action, device}),
    plugHeadset: (name: string, isPlugged = true) => call('POST', 'headset', {name, isPlugged}),

    /** Before the session opens: its screens ask the phone once. */
    setDepthScanner: (isAvailable: boolean) => call('POST', 'depth-scanner', {isAvailable}),

    /** What the browser's phone measures from now on, and whether its user lets the app read. */
    setHealthStore: (change: {isAllowed?: boolean; pulses?: number; isMeasuring?: boolean}) =>
      call('POST', 'health-store', change),
    measurements: (): Promise<Measurement[]> => call('GET', 'measurements'),

    stopHub: () => call('POST', 'hub', {isStopped: true}),
    startHub: () => call('POST', 'hub', {isStopped: false}),
    sendEvent: (event: {name: string; args: unknown[]; userId?: number; contentId?: number}) =>
      call('POST', 'event', event),

    /** Starts the call of a session as this user, or ends it. */
    setPresentation: (contentId: number, presenterId: number | null) =>
      call('POST', 'presentation', {contentId, presenterId}),
    /** So many played participants are in a session's call; `isLively` has each tell its quality every second. */
    setParticipants: (contentId: number, count: number, isLively = false) =>
      call('POST', 'participants', {contentId, count, isLively}),
    removeFromSession: (contentId: number, userId: number) =>
      call('POST', 'removal', {contentId, userId}),
    /** Something new for a user of Highroof, told live. */
    notify: (userId: number, description: string) =>
      call('POST', 'notification', {userId, description}),
    /** So many sessions a user of Highroof may create before an administrator has to agree. */
    setCreationLimit: (creationLimit: number) => call('POST', 'world', {creationLimit}),
    /** Fills Ann's session "Balcony, Elm Row 3". */
    fillSession: (content: {pages: number; forms: number; answers: number}) =>
      call('POST', 'world', content),

    setRemoteConfig: (values: Record<string, unknown>) => call('PUT', 'remote-config', values),
    setStore: (store: {version: string; pageAddress: string}) => call('PUT', 'store', store),

    /** The REST calls that the service received. */
    calls: (): Promise<ReceivedCall[]> => call('GET', 'calls'),
    /** The mails and text messages that left the service. */
    messages: (): Promise<SentMessage[]> => call('GET', 'messages'),
    /** What browsers did in place of a phone: badge set, notice shown, link opened, file shared. */
    notes,
    /** Waits for the first note of a kind, and gives what all of them tell. */
    noted: async (kind: string) => {
      const ofKind = async () => (await notes()).filter(note => note.kind === kind);
      return (await until(ofKind, ({length}) => length > 0)).map(({detail}) => detail);
    },
    reset: () => call('POST', 'reset'),
  };
};

export type Control = ReturnType<typeof controlOf>;
