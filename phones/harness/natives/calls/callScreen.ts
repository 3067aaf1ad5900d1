import {randomUUID} from 'node:crypto';
import type {ShownCall} from '../../device';
import type {NativeLibrary} from '../../host';

type Participant = {displayName: string};
type IncomingCall = {serverCallId: string; caller: Participant};

const MICROPHONE = {portType: 'builtInMic', portName: 'Microphone', uid: 'built-in'};
const SPEAKER = {portType: 'builtInSpeaker', portName: 'Speaker', uid: 'speaker'};
const EAR = {portType: 'builtInReceiver', portName: 'Receiver', uid: 'receiver'};

/** Both phones name a call before they have set it up. */
const SET_UP = 20;

/** The phone's own call screen, and where a call's sound comes out. */
export const callScreen: NativeLibrary = ({device, emitFrom}) => {
  const name = 'ExpoCallKitTelecom';
  const isAndroid = device.system === 'android';
  const requests = new Set<string>();
  let isLoud = true;

  const getRoutes = () => {
    const isInCall = device.calls.size > 0;
    const isAtEar = !isLoud || (isAndroid && !isInCall);
    // A headset takes the place of the ear. One on USB has no name on Android.
    const ear = device.hasUsbHeadset ? [] : [EAR];
    return {
      currentRoute: {inputs: [MICROPHONE], outputs: isAtEar ? ear : [SPEAKER]},
      ...(isAndroid && {availableRoutes: isInCall ? [...ear, SPEAKER] : []}),
    };
  };
  const tellRoutes = () => {
    device.soundWays.push(isLoud ? 'loudspeaker' : 'ear');
    emitFrom(name, 'onAudioRouteChanged', getRoutes());
  };

  device.plugUsbHeadset = () => {
    device.hasUsbHeadset = true;
    isLoud = false;
    tellRoutes();
  };

  const end = (id: string, event: string, reason?: string) => {
    if (device.calls.delete(id)) {
      if (isAndroid) {
        device.soundMode = 'media';
      }
      emitFrom(name, event, {id, reason});
      emitFrom(name, 'onCallSessionRemoved', {id});
    }
  };

  const add = ({displayName}: Participant, incomingCallEvent?: IncomingCall) => {
    const id = randomUUID();
    const call: ShownCall = {
      name: displayName,
      state: incomingCallEvent ? 'rings' : 'dials',
      isMuted: false,
      answer: () => {
        call.state = 'dials';
        emitFrom(name, 'onCallAnswered', {id, requestId: id});
        // At worst an answer that comes at once is dropped.
        setTimeout(() => requests.add(id), SET_UP);
      },
      hangUp: () => end(id, 'onCallEnded'),
      ringOut: () => end(id, 'onCallReportedEnded', 'unanswered'),
      mute: isMuted => {
        call.isMuted = isMuted;
        emitFrom(name, 'onSetMutedAction', {id, isMuted});
      },
      hold: () => {
        call.state = 'held';
        emitFrom(name, 'onSetHeldAction', {id, isOnHold: true});
      },
    };
    device.calls.set(id, call);
    emitFrom(name, 'onCallSessionAdded', {session: {id, incomingCallEvent}});
    return {id, call};
  };

  const connect = async (id: string) => {
    const call = device.calls.get(id);
    if (call) {
      call.state = 'runs';
    }
  };

  return {
    [name]: {
      getActiveCallSession: async () => {
        const held = [...device.calls].find(([, {state}]) => state === 'held');
        return held ? {id: held[0], isOnHold: true} : null;
      },
      setHeld: connect,
      startOutgoingCall: async (recipient: Participant) => {
        if (device.calls.size > 0) {
          throw new Error('A call session already exists');
        }
        const {id, call} = add(recipient);
        setTimeout(() => {
          // Whether it was reported as connected before now is forgotten.
          call.state = 'dials';
          if (isAndroid) {
            device.soundMode = 'call';
          }
          emitFrom(name, 'onOutgoingCallStarted', {id});
        }, SET_UP);
        return id;
      },
      reportIncomingCall: async (call: IncomingCall) => {
        // Nothing takes it back when nobody answers.
        device.soundMode = 'call';
        add(call.caller, call);
      },
      fulfillIncomingCallAnswered: async (id: string) => {
        if (requests.has(id)) {
          await connect(id);
        }
      },
      reportOutgoingCallConnected: connect,
      reportCallEnded: async (id: string, reason: string) => end(id, 'onCallReportedEnded', reason),
      setMuted: async (id: string, isMuted: boolean) => {
        const call = device.calls.get(id);
        if (call && call.isMuted !== isMuted) {
          call.mute(isMuted);
        }
      },
      getAudioSessionState: () => ({isActive: true, ...getRoutes()}),
      prepareAudioSessionForCall: (hasVideo: boolean) => {
        // Android sets its sound up together with the call.
        if (!isAndroid) {
          device.soundMode = 'call';
          isLoud = hasVideo;
          tellRoutes();
        }
      },
      setAudioSessionPortOverride: (isSpeaker: boolean) => {
        isLoud = isSpeaker;
        tellRoutes();
      },
    },
  };
};
