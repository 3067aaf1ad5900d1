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
     * call screen; "background": the phone hands it to the app without showing anything.
     */
    how: 'foreground' | 'opened' | 'started' | 'answered' | 'background';
  };
  link: {url: string};
  back: Record<string, never>;
};
