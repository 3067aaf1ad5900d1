import {getStartMessage} from '../deviceChannel/index.web';
import type {Calls, EarlyCallEvent} from './types';

const call = getStartMessage('answered')?.data;
let events: EarlyCallEvent[] = call
  ? [
      {kind: 'displayed', callId: call.CallUUID, handle: call.ContentId},
      {kind: 'answered', callId: call.CallUUID},
    ]
  : [];

export const calls: Calls = {
  takeEarlyEvents: async () => {
    const taken = events;
    events = [];
    return taken;
  },
};
