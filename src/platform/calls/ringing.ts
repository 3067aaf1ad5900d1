import {
  addCallAnsweredListener,
  addCallSessionAddedListener,
  answerCall,
  fulfillIncomingCallConnected,
  reportIncomingCall,
} from 'expo-callkit-telecom';
import {createInbox} from './listeners';
import {takeBackMissedNotice} from './missedNotice';
import {callIdOf, endCall, keepCall, shownCalls, withCall} from './phoneCalls';
import type {AnsweredCall, IncomingCall} from './types';

// An iPhone rings on its own call screen.

export const answered = createInbox<AnsweredCall>();

/** During a call an iPhone would offer to end that one for the new one. */
export const mayRing = (_call: IncomingCall) =>
  [...shownCalls.values()].every(({isRinging}) => isRinging);

export const showRing = async ({callId, handle, shownName, data}: IncomingCall) => {
  const nativeId = new Promise<string>((resolve, reject) => {
    const subscription = addCallSessionAddedListener(({session}) => {
      if (session.incomingCallEvent?.serverCallId === callId) {
        subscription.remove();
        resolve(session.id);
      }
    });
    reportIncomingCall({
      eventId: callId,
      serverCallId: callId,
      hasVideo: true,
      caller: {id: handle, displayName: shownName},
    }).catch(failure => {
      subscription.remove();
      reject(failure);
    });
  });
  keepCall(callId, {handle, nativeId, data, isRinging: true});
  await nativeId;
};

export const hideRing = (callId: string) => {
  if (shownCalls.get(callId)?.isRinging) {
    endCall(callId);
  }
};

export const getRinging = async (): Promise<string[]> => [];

export const answer = ({callId}: IncomingCall) => withCall(callId, answerCall);

/** In milliseconds */
const PAUSE_BEFORE_REPEAT = 500;

addCallAnsweredListener(({id, requestId}) => {
  const callId = callIdOf(id) ?? '';
  const call = shownCalls.get(callId);
  if (call?.data && call.isRinging) {
    call.isRinging = false;
    takeBackMissedNotice(callId);
    answered.put({callId, data: call.data});
  }
  // The phone ends an answered call that isn't soon told to be connected; the user has yet to join. Now and
  // then the library asks before it can take the answer, and drops the first one.
  fulfillIncomingCallConnected(requestId);
  setTimeout(fulfillIncomingCallConnected, PAUSE_BEFORE_REPEAT, requestId);
});
