import {keepMicrophone} from './microphone';
import {findRings, planMissedNotice, takeBackMissedNotice} from './missedNotice';
import {openApp} from './openApp';
import * as phone from './phoneCalls';
import * as ringing from './ringing';
import {isRingOverLock} from './ringOverLock';
import type {Calls} from './types';

export {audioRoutes} from './audioRoutes';

const stopRinging = (callId: string) => {
  takeBackMissedNotice(callId);
  ringing.hideRing(callId);
};

const end = (callId: string) => {
  stopRinging(callId);
  phone.endCall(callId);
};

phone.hungUp.add(takeBackMissedNotice);

export const calls: Calls = {
  ring: async call => {
    if (ringing.mayRing(call)) {
      await planMissedNotice(call);
      await ringing.showRing(call);
    }
  },
  answer: ringing.answer,
  onAnswered: listener =>
    ringing.answered.open(({callId, data}) => {
      if (!phone.isOver(callId)) {
        listener(data);
      }
    }),
  stopRinging,
  openApp,
  isRingOverLock,

  start: call => {
    phone.startCall(call);
    findRings(call.handle).forEach(stopRinging);
  },
  activate: callId => {
    phone.activateCall(callId);
    keepMicrophone().catch(failure => console.warn('Out of sight nobody is heard', failure));
  },
  end,
  endAll: async () => {
    [...phone.shownCalls.keys(), ...(await ringing.getRinging())].forEach(end);
  },
  isOver: phone.isOver,
  setMuted: phone.muteCall,
  onHungUp: phone.hungUp.add,
  onMuted: phone.muted.add,
};
