import {cancelled, finishRequest, makeRequest, type SignInRequest} from './protocol.web';
import {getStartAddress, getStartLink, PENDING_KEY, SIGNED_IN_PATH} from './returnLink.web';
import type {IdentitySettings, IdentityTokens} from './types';

/** The sign-in for which the whole page went away. */
type Pending = {settings: IdentitySettings; request: Omit<SignInRequest, 'address'>};

const takePending = (): Pending | null => {
  const stored = sessionStorage.getItem(PENDING_KEY);
  sessionStorage.removeItem(PENDING_KEY);
  return stored ? JSON.parse(stored) : null;
};

const pending = takePending();
const hasAnswer = getStartAddress().pathname === SIGNED_IN_PATH;

const readResult = async ({settings, request}: Pending) => {
  if (!hasAnswer) {
    // The user left the identity server by the browser's back button.
    throw cancelled();
  }
  return finishRequest(settings, request, getStartAddress().href);
};

/**
 * Begun at once: the code that came back is good for a short time only. `takeReturned` hands the result over.
 */
let result = pending ? readResult(pending) : undefined;
result?.catch(() => undefined); // `takeReturned` passes a failure on

const isSame = (one: IdentitySettings, other?: IdentitySettings) =>
  one.issuer === other?.issuer &&
  one.clientId === other.clientId &&
  JSON.stringify(one.additionalParameters) === JSON.stringify(other.additionalParameters);

/** What a link has asked for is taken up by the screen to which the link leads. */
export const hasReturned = () => hasAnswer && result !== undefined && getStartLink() === null;

/** The result of the sign-in that the page left for, once. Nothing if that had other settings. */
export const takeReturned = (settings: IdentitySettings): Promise<IdentityTokens> | undefined => {
  if (!isSame(settings, pending?.settings)) {
    return undefined;
  }
  const taken = result;
  result = undefined;
  // A press asks anew. A screen that signs in by itself would send the user there again and again.
  return hasAnswer || !navigator.userActivation?.isActive ? taken : undefined;
};

/** Leaves the page. Nothing comes back from this but the next start of the app. */
export const leaveForSignIn = async (settings: IdentitySettings) => {
  const {address, ...request} = await makeRequest(
    settings,
    `${window.location.origin}${SIGNED_IN_PATH}`,
  );
  sessionStorage.setItem(PENDING_KEY, JSON.stringify({settings, request} satisfies Pending));
  window.location.assign(address);
  return new Promise<never>((_, reject) => {
    addEventListener('pageshow', ({persisted}) => {
      // The browser kept the page as it was, and its back button brought the user here again.
      if (persisted) {
        takePending();
        reject(cancelled());
      }
    });
  });
};
