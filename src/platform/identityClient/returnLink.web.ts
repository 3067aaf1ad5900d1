/**
 * A sign-in that leaves the page must come back to what it was for: the link that was opened last.
 * A page of its own, beside the links' door, because the way back replaces the page's address.
 */
const KEY = 'return-link';
/** Where the identity server gives the page back: no link of the app. */
export const SIGNED_IN_PATH = '/signed-in';
/** Holds the sign-in for which the page is away. It is still there if the user just went back. */
export const PENDING_KEY = 'pending-sign-in';
/** An older link is not what the user is waiting for. */
const LONGEST_WAIT = 10 * 60_000;

export const rememberLink = (url: string) =>
  sessionStorage.setItem(KEY, JSON.stringify({url, at: Date.now()}));

export const forgetLink = () => sessionStorage.removeItem(KEY);

const readLink = (): string | null => {
  const {url, at} = JSON.parse(sessionStorage.getItem(KEY) ?? '{}');
  return url && Date.now() - at < LONGEST_WAIT ? url : null;
};

const startAddress = new URL(window.location.href);

const findStartLink = () => {
  if (startAddress.pathname === SIGNED_IN_PATH) {
    return readLink();
  }
  if (startAddress.pathname === '/') {
    return sessionStorage.getItem(PENDING_KEY) ? readLink() : null;
  }
  rememberLink(startAddress.href);
  return startAddress.href;
};

const startLink = findStartLink();

if (startAddress.pathname !== '/') {
  // A started phone app has no address: a reload must not follow the link a second time, and
  // neither a sign-in's code nor an invitation's token stays in sight.
  history.replaceState(history.state, '', '/');
}

export const getStartLink = () => startLink;
export const getStartAddress = () => startAddress;
