import * as callScreen from 'expo-callkit-telecom';
import {createListeners} from './listeners';
import type {CallData, OutgoingCall} from './types';

type ShownCall = {
  /** The library draws an id of its own, and takes a moment for it. */
  nativeId: Promise<string>;
  /** Of a call that somebody else has started. */
  data?: CallData;
  isRinging?: boolean;
};

/** What the phone's call screen shows. */
export const shownCalls = new Map<string, ShownCall>();
const callIds = new Map<string, string>();

export const hungUp = createListeners<[callId: string]>();
export const muted = createListeners<[callId: string, isMuted: boolean]>();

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

export const callIdOf = (nativeId: string) => callIds.get(nativeId) ?? '';

export const activateCall = (callId: string) => {
  // What else has used the sound meanwhile has left it in another mode.
  callScreen.prepareAudioSessionForCall(true);
  if (!shownCalls.get(callId)?.data) {
    withCall(callId, callScreen.reportOutgoingCallConnected);
  }
};

/** Told as an end from outside, so that it isn't taken for the user's own. */
export const endCall = (callId: string) => {
  const ended = withCall(callId, nativeId => callScreen.reportCallEnded(nativeId, 'remoteEnded'));
  shownCalls.delete(callId);
  return ended;
};

/** The phone has one call at a time. Who takes another one leaves the first. */
export const startCall = ({callId, handle, shownName, hasVideo}: OutgoingCall) => {
  const others = [...shownCalls.keys()].map(endCall);
  const nativeId = Promise.all(others).then(() =>
    callScreen.startOutgoingCall({id: handle, displayName: shownName}, {hasVideo}),
  );
  keepCall(callId, {nativeId});
};

export const muteCall = (callId: string, isMuted: boolean) =>
  withCall(callId, nativeId => callScreen.setMuted(nativeId, isMuted));

const forget = (nativeId: string) => {
  const callId = callIdOf(nativeId);
  callIds.delete(nativeId);
  shownCalls.delete(callId);
  return callId;
};
callScreen.addCallEndedListener(({id}) => hungUp.tell(forget(id)));
callScreen.addReportedCallEndedListener(({id}) => void forget(id));
callScreen.addSetMutedActionListener(({id, isMuted}) => muted.tell(callIdOf(id), isMuted));

// Of a call that an ended run of the app has left, nobody knows any more what it was about.
callScreen
  .getActiveCallSession()
  .then(left => left && callScreen.reportCallEnded(left.id, 'remoteEnded'))
  .catch(report);
