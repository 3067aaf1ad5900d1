import {getStartMessage, noteForControlPage} from '../deviceChannel/index.web';
import type {Calls, EarlyCallEvent} from './types';

const answered = getStartMessage('answered')?.data;
let events: EarlyCallEvent[] = answered
  ? [
      {kind: 'displayed', callId: answered.CallUUID, handle: answered.ContentId},
      {kind: 'answered', callId: answered.CallUUID},
    ]
  : [];

/** The calls on the phone's call screen, which a browser doesn't have: the control page tells of them. */
const shown = new Set(events.map(({callId}) => callId));

const end = (callId: string) => {
  if (shown.delete(callId)) {
    noteForControlPage('call', {callId, state: 'ended'});
  }
};

export const calls: Calls = {
  takeEarlyEvents: async () => {
    const taken = events;
    events = [];
    return taken;
  },
  start: call => {
    shown.add(call.callId);
    noteForControlPage('call', {...call, state: 'started'});
  },
  activate: callId => {
    shown.add(callId);
    noteForControlPage('call', {callId, state: 'active'});
  },
  end,
  endAll: () => shown.forEach(end),
  setMuted: (callId, isMuted) => noteForControlPage('call', {callId, isMuted}),
};
