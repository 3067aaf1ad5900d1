import type {RecordingInput} from 'expo-audio';
import {
  addAudioRouteChangedListener,
  getAudioSession,
  prepareAudioSessionForCall,
  setAudioSessionPortOverride,
} from 'expo-callkit-telecom';
import {Platform} from 'react-native';
import {createNativeRecorder} from '../recorder/nativeRecorder';
import {getRouteChange} from './routeChange';
import type {AudioRoute, AudioRoutes} from './types';

const SPEAKER = 'Speaker';
const PHONE = 'Phone';
const BUILT_IN = 'MicrophoneBuiltIn';

const isIphone = Platform.OS === 'ios';

/** Phones tell the ways for a call's sound by its other end, the microphones. */
const withInputs = <Result>(
  use: (recorder: ReturnType<typeof createNativeRecorder>, inputs: RecordingInput[]) => Result,
) => {
  const recorder = createNativeRecorder();
  try {
    return use(recorder, recorder.getAvailableInputs());
  } finally {
    recorder.release();
  }
};

type Way = {name: string; type: string; uid?: string};

/** Android chooses for itself between everything but the loudspeaker, Bluetooth first. */
const androidWay = (inputs: RecordingInput[]): Way => {
  const bluetooth = inputs.find(({type}) => type.startsWith('Bluetooth'));
  const wired = inputs.find(({type}) => type === 'MicrophoneWired');
  if (bluetooth) {
    return {name: bluetooth.name, type: bluetooth.type};
  }
  return wired ? {name: 'Headset', type: wired.type} : {name: PHONE, type: PHONE};
};

const getWays = () =>
  withInputs((_, inputs): Way[] => [
    {name: SPEAKER, type: SPEAKER},
    ...(isIphone
      ? inputs.map(({name, type, uid}) => ({name, uid, type: type === BUILT_IN ? PHONE : type}))
      : [androidWay(inputs)]),
  ]);

const isUsed = ({type}: Way, output: string) => {
  if (output === 'builtInSpeaker') {
    return type === SPEAKER;
  }
  return output === 'builtInReceiver' ? type === PHONE : type !== PHONE && type !== SPEAKER;
};

const outputOf = ({outputs}: ReturnType<typeof getAudioSession>['currentRoute']) =>
  outputs[0]?.portType ?? '';

let known: string[] = [];

export const audioRoutes: AudioRoutes = {
  list: async () => {
    const output = outputOf(getAudioSession().currentRoute);
    const ways = getWays();
    known = ways.map(({name}) => name);
    const used = ways.find(way => isUsed(way, output));
    return ways.map(
      (way): AudioRoute => ({name: way.name, type: way.type, selected: way === used}),
    );
  },

  use: async name => {
    if (name !== SPEAKER) {
      // In the mode for pictures the phone sends to the loudspeaker what has no headset.
      prepareAudioSessionForCall(false);
      if (isIphone) {
        withInputs((recorder, inputs) => {
          const input = inputs.find(one => one.name === name);
          if (input) {
            recorder.setInput(input.uid);
          }
        });
      }
    }
    setAudioSessionPortOverride(name === SPEAKER);
  },

  onChange: listener => {
    const subscription = addAudioRouteChangedListener(({currentRoute}) => {
      const before = known;
      known = getWays().map(({name}) => name);
      listener(
        outputOf(currentRoute) === 'builtInReceiver' ? 'EARPIECE' : '',
        getRouteChange(before, known),
      );
    });
    return () => subscription.remove();
  },
};
