import {createListeners} from './listeners';
import {planMissedNotice, takeBackMissedNotice} from './missedNotice';
import * as phone from './phoneCalls';
import * as ringing from './ringing';
import type {Calls} from './types';

export {audioRoutes} from './audioRoutes';
export {ringScreen} from './ringScreen';

const ringOver = createListeners<[callId: string]>();

const stopRinging = (callId: string) => {
  takeBackMissedNotice(callId);
  ringing.hideRing(callId);
  ringOver.tell(callId);
};

const end = (callId: string) => {
  stopRinging(callId);
  phone.endCall(callId);
};

phone.hungUp.add(takeBackMissedNotice);

export const calls: Calls = {
  ring: async call => {
    if (ringing.mayRing()) {
      await planMissedNotice(call);
      await ringing.showRing(call);
    }
  },
  answer: call => {
    ringing.answer(call);
    ringOver.tell(call.callId);
  },
  onAnswered: ringing.answered.open,
  stopRinging,
  onRingOver: ringOver.add,

  start: phone.startCall,
  activate: phone.activateCall,
  end,
  endAll: async () => {
    [...phone.shownCalls.keys(), ...(await ringing.getRinging())].forEach(end);
  },
  setMuted: phone.muteCall,
  onHungUp: phone.hungUp.add,
  onMuted: phone.muted.add,
};
