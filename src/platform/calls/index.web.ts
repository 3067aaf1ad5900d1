import {getStartMessage, noteForControlPage, onDeviceEvent} from '../deviceChannel/index.web';
import {ringInPage} from './inPageRing.web';
import {createInbox, createListeners} from './listeners';
import {findRings, planMissedNotice, RING_TIME, takeBackMissedNotice} from './missedNotice';
import {getRouteChange} from './routeChange';
import type {AnsweredCall, AudioRoute, AudioRoutes, Calls, IncomingCall} from './types';

const answered = createInbox<AnsweredCall>();
const hungUp = createListeners<[callId: string]>();
const muted = createListeners<[callId: string, isMuted: boolean]>();

type Ring = {call: IncomingCall; stop(): void};
const ringing = new Map<string, Ring>();
/** The handles of the calls that a phone's call screen would show: the control page tells of them. */
const shown = new Map<string, string>();
const callsOver = new Set<string>();

const note = (callId: string, state: string) => noteForControlPage('call', {callId, state});

const hideRing = (callId: string) => {
  ringing.get(callId)?.stop();
  if (ringing.delete(callId)) {
    note(callId, 'silent');
  }
};

const stopRinging = (callId: string) => {
  takeBackMissedNotice(callId);
  hideRing(callId);
};

const end = (callId: string) => {
  stopRinging(callId);
  callsOver.add(callId);
  if (shown.delete(callId)) {
    note(callId, 'ended');
  }
};

const activate = (callId: string) => note(callId, 'active');

export const calls: Calls = {
  ring: async call => {
    const {callId, handle} = call;
    if ([...shown.values()].includes(handle)) {
      return;
    }
    await planMissedNotice(call);
    const timer = setTimeout(hideRing, RING_TIME * 1000, callId);
    const close = ringInPage(call, () => end(callId));
    const stop = () => {
      clearTimeout(timer);
      close();
    };
    ringing.set(callId, {call, stop});
    note(callId, 'ringing');
  },
  answer: call => {
    stopRinging(call.callId);
    shown.set(call.callId, call.handle);
    activate(call.callId);
    answered.put(call);
  },
  onAnswered: listener =>
    answered.open(({callId, data}) => {
      if (!callsOver.has(callId)) {
        listener(data);
      }
    }),
  stopRinging,
  // A browser has no lock.
  openApp: async () => undefined,
  isRingOverLock: () => false,

  start: ({callId, handle}) => {
    findRings(handle).forEach(stopRinging);
    shown.set(callId, handle);
    note(callId, 'started');
  },
  activate,
  end,
  endAll: () => [...ringing.keys(), ...shown.keys()].forEach(end),
  isOver: callId => callsOver.has(callId),
  setMuted: (callId, isMuted) => note(callId, isMuted ? 'muted' : 'unmuted'),
  onHungUp: hungUp.add,
  onMuted: muted.add,
};

const taken = getStartMessage('answered')?.data;
if (taken) {
  shown.set(taken.CallUUID, taken.ContentId);
  answered.put({callId: taken.CallUUID, data: taken});
}

onDeviceEvent('call', ({action}) => {
  const ring = [...ringing.values()].at(-1);
  if (ring) {
    if (action === 'answer') {
      calls.answer(ring.call);
    } else if (action === 'end') {
      end(ring.call.callId);
    }
    return;
  }
  for (const callId of shown.keys()) {
    if (action === 'end') {
      end(callId);
      hungUp.tell(callId);
    } else {
      muted.tell(callId, action === 'mute');
    }
  }
});

/** A browser sends all sound to one place; the control page plugs and unplugs headsets. */
let routes: AudioRoute[] = [
  {name: 'Speaker', type: 'Speaker', selected: true},
  {name: 'Phone', type: 'Phone', selected: false},
];
const routeChanged = createListeners<[output: string, reason: number]>();

const select = (name: string) => {
  routes = routes.map(route => ({...route, selected: route.name === name}));
};

onDeviceEvent('headset', ({name, isPlugged}) => {
  const before = routes.map(route => route.name);
  const others = routes.filter(route => route.name !== name);
  routes = isPlugged ? [...others, {name, type: 'Headset', selected: false}] : others;
  select(isPlugged ? name : 'Phone');
  const now = routes.map(route => route.name);
  routeChanged.tell(isPlugged ? 'HEADSET' : 'EARPIECE', getRouteChange(before, now));
});

export const audioRoutes: AudioRoutes = {
  list: async () => routes,
  use: async name => {
    select(name);
    noteForControlPage('sound', {route: name});
  },
  onChange: routeChanged.add,
};
