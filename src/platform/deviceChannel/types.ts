/**
 * What the local service's control page does to this browser, in place of a phone: pushes, links,
 * calls and a lost network. Only browser files of this folder's neighbours listen.
 */
export type DeviceEvents = {
  network: {isConnected: boolean};
  push: {
    message: {messageId: string; title?: string; body?: string; data: Record<string, string>};
    /**
     * "foreground": it arrives while the app is open; "opened": the user pressed it and the
     * running app came back; "started": the press started the app, so the page loads anew;
     * "answered": the same, but the user took the call that the push announces on the phone's own
     * call screen.
     */
    how: 'foreground' | 'opened' | 'started' | 'answered';
  };
  link: {url: string};
  back: Record<string, never>;
  /** What the user does on the phone's own call screen, on a headset or in a car. */
  call: {action: 'answer' | 'end' | 'mute' | 'unmute'};
  headset: {name: string; isPlugged: boolean};
};
