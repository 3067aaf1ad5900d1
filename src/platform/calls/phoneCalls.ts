import * as callScreen from 'expo-callkit-telecom';
import {AppRegistry, AppState} from 'react-native';
import {showAlert} from '../alert';
import {enterCall, isInCall, leaveCall, untilCallsEnd} from '../audio/audioMode';
import {createListeners} from './listeners';
import {isRingOverLock} from './ringOverLock';
import type {CallData, OutgoingCall} from './types';

type ShownCall = Pick<OutgoingCall, 'handle'> & {
  /** The library's own id of the call, once it has set the call up. */
  nativeId: Promise<string>;
  /** From the push; a call that the user has started has none. */
  data?: CallData;
  isRinging?: boolean;
};

/** What the phone's call screen shows. */
export const shownCalls = new Map<string, ShownCall>();
const callIds = new Map<string, string>();
const callsOver = new Set<string>();

export const hungUp = createListeners<[callId: string]>();
export const muted = createListeners<[callId: string, isMuted: boolean]>();

/**
 * Android starts it behind other apps: while it runs, the timers of the call's signalling run too. Also those
 * of a call that the phone refuses to show, as a tablet without a call screen does.
 */
AppRegistry.registerHeadlessTask('call', () => untilCallsEnd);

let outputAtRest: string | undefined;

/** Where Android sent the sound before there was a call: to the ear, if the device has one for it. */
export const getOutputAtRest = () => outputAtRest;

const forget = (callId: string) => {
  shownCalls.delete(callId);
  leaveCall(callId);
};

const report = (failure: unknown) => console.warn("The phone's call screen refuses", failure);

export const keepCall = (callId: string, call: ShownCall) => {
  shownCalls.set(callId, call);
  call.nativeId.then(
    nativeId => callIds.set(nativeId, callId),
    failure => {
      shownCalls.delete(callId);
      report(failure);
    },
  );
};

/** Does something to the call as soon as the phone shows it. */
export const withCall = async (callId: string, act: (nativeId: string) => Promise<void>) =>
  shownCalls.get(callId)?.nativeId.then(act).catch(report);

export const callIdOf = (nativeId: string) => callIds.get(nativeId);

export const activateCall = (callId: string) => {
  // A hub that comes back joins the call anew. By then its user may listen at the ear, or Android may hold the call
  // for one on the phone.
  if (isInCall(callId)) {
    return;
  }
  // Films, notices and voice messages leave the phone's sound in another mode.
  callScreen.prepareAudioSessionForCall(true);
  enterCall(callId);
  if (!shownCalls.get(callId)?.data) {
    withCall(callId, callScreen.reportOutgoingCallConnected);
  }
};

export const isOver = (callId: string) => callsOver.has(callId);

/** Reported as ended by the other side: an end by the user would come back through `hungUp`. */
export const endCall = (callId: string) => {
  const ended = withCall(callId, nativeId => callScreen.reportCallEnded(nativeId, 'remoteEnded'));
  forget(callId);
  callsOver.add(callId);
  return ended;
};

// A call that an earlier run of the app has left belongs to no session any more.
const isFree = callScreen
  .getActiveCallSession()
  .then(left => left && callScreen.reportCallEnded(left.id, 'remoteEnded'))
  .catch(report);

const setUp = createListeners<[nativeId: string, hasStarted: boolean]>();

/**
 * The library gives a call its id before it has set it up. Whatever it is told of the call until then it
 * undoes: a connected call would count as unanswered, and end after a minute.
 */
const makeCall = (...call: Parameters<typeof callScreen.startOutgoingCall>) =>
  new Promise<string>((resolve, reject) => {
    const stop = setUp.add((nativeId, hasStarted) => {
      stop();
      return hasStarted ? resolve(nativeId) : reject(new Error('It has ended the call'));
    });
    callScreen.startOutgoingCall(...call).catch(failure => {
      stop();
      reject(failure);
    });
  });

/** The library has one call at a time, so a new one ends the others. */
export const startCall = ({callId, handle, shownName, hasVideo}: OutgoingCall) => {
  const others = [...shownCalls.keys()].map(endCall);
  const nativeId = Promise.all([isFree, ...others]).then(() => {
    outputAtRest = callScreen.getAudioSession().currentRoute.outputs[0]?.portType;
    return makeCall({id: handle, displayName: shownName}, {hasVideo});
  });
  keepCall(callId, {handle, nativeId});
};

export const muteCall = (callId: string, isMuted: boolean) =>
  withCall(callId, nativeId => callScreen.setMuted(nativeId, isMuted));

let isAsked = false;

/**
 * Android holds the call while its user takes another one, and goes on holding it afterwards: nobody hears them.
 * The app can't see whether the other one is over, and would cut in on it. So its user says when.
 */
const offerReturn = async () => {
  const call = await callScreen.getActiveCallSession();
  if (!call?.isOnHold || isAsked || AppState.currentState !== 'active' || isRingOverLock()) {
    return;
  }
  isAsked = true;
  const answer = (isBack: boolean) => () => {
    isAsked = false;
    if (isBack) {
      callScreen.setHeld(call.id, false).catch(report);
    } else {
      offerReturnIn(PAUSE_AFTER_REFUSAL);
    }
  };
  showAlert('Your call is on hold', 'Continue it when the other call is over.', [
    {text: 'Not now', onPress: answer(false)},
    {text: 'Continue', onPress: answer(true)},
  ]);
};

/** Until the phone's own screen lies over the app. Whoever answers on a headset doesn't see it. */
const PAUSE_BEFORE_OFFER = 2000;
/** The other call can end without the user leaving the app. */
const PAUSE_AFTER_REFUSAL = 60_000;

let nextOffer: ReturnType<typeof setTimeout> | undefined;

const offerReturnIn = (pause: number) => {
  clearTimeout(nextOffer);
  nextOffer = setTimeout(() => offerReturn().catch(report), pause);
};

AppState.addEventListener('change', () => offerReturnIn(0));
callScreen.addSetHeldActionListener(() => offerReturnIn(PAUSE_BEFORE_OFFER));

callScreen.addOutgoingCallStartedListener(({id}) => setUp.tell(id, true));
callScreen.addCallSessionRemovedListener(({id}) => {
  const callId = callIdOf(id);
  if (callId) {
    forget(callId);
  } else {
    setUp.tell(id, false);
  }
});
// Android also sends this for a call that it couldn't set up, which isn't in `callIds` yet.
callScreen.addCallEndedListener(({id}) => {
  const callId = callIdOf(id);
  if (callId) {
    callsOver.add(callId);
    hungUp.tell(callId);
  }
});
callScreen.addSetMutedActionListener(({id, isMuted}) => {
  const callId = callIdOf(id);
  if (callId) {
    muted.tell(callId, isMuted);
  }
});
