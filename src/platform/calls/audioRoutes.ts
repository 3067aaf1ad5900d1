import type {RecordingInput} from 'expo-audio';
import {
  addAudioRouteChangedListener,
  getAudioSession,
  prepareAudioSessionForCall,
  setAudioSessionPortOverride,
} from 'expo-callkit-telecom';
import {Platform} from 'react-native';
import {createNativeRecorder} from '../recorder/nativeRecorder';
import {getOutputAtRest} from './phoneCalls';
import {getRouteChange} from './routeChange';
import type {AudioRoute, AudioRoutes} from './types';

const SPEAKER = 'Speaker';
const PHONE = 'Phone';
const EAR = 'builtInReceiver';
const BUILT_IN = 'MicrophoneBuiltIn';
/** An iPhone translates this name, and leaves the microphone out while nothing records. */
const IPHONE_EAR = 'iPhone Microphone';

const isIphone = Platform.OS === 'ios';

const outputOf = ({outputs}: ReturnType<typeof getAudioSession>['currentRoute']) =>
  outputs[0]?.portType ?? '';

/** In a call a headset on a wire takes the place of the ear. Of one on USB Android tells nothing else. */
const isWired = () => {
  const {availableRoutes = []} = getAudioSession();
  return (
    getOutputAtRest() === EAR &&
    availableRoutes.length > 0 &&
    availableRoutes.every(({portType}) => portType !== EAR)
  );
};

/** Phones list the ways that a call's sound can go as microphones. */
const withInputs = <Result>(
  use: (inputs: RecordingInput[], choose: (input: RecordingInput) => void) => Result,
) => {
  const recorder = createNativeRecorder();
  try {
    return use(recorder.getAvailableInputs(), ({uid}) => recorder.setInput(uid));
  } finally {
    recorder.release();
  }
};

type Way = Pick<AudioRoute, 'name' | 'type'>;

/** Android chooses for itself between everything but the loudspeaker, Bluetooth first. */
const androidWay = (inputs: RecordingInput[]): Way => {
  const bluetooth = inputs.find(({type}) => type.startsWith('Bluetooth'));
  const wired = 'MicrophoneWired';
  if (bluetooth) {
    return {name: bluetooth.name, type: bluetooth.type};
  }
  return isWired() || inputs.some(({type}) => type === wired)
    ? {name: 'Headset', type: wired}
    : {name: PHONE, type: PHONE};
};

const iphoneWays = (inputs: RecordingInput[]): Way[] => [
  {name: IPHONE_EAR, type: PHONE},
  ...inputs.filter(({type}) => type !== BUILT_IN).map(({name, type}) => ({name, type})),
];

const getWays = () =>
  withInputs((inputs): Way[] => [
    {name: SPEAKER, type: SPEAKER},
    ...(isIphone ? iphoneWays(inputs) : [androidWay(inputs)]),
  ]);

const isHeadset = ({type}: Way) => type !== SPEAKER && type !== PHONE;

/** Headphones without a microphone take the place of the phone's own. */
const findUsed = (ways: Way[], output: string) => {
  const headset = output.startsWith('builtIn') ? undefined : ways.find(isHeadset);
  const builtIn = output === 'builtInSpeaker' ? SPEAKER : PHONE;
  return headset ?? ways.find(({type}) => type === builtIn);
};

let known: string[] = [];

export const audioRoutes: AudioRoutes = {
  list: async () => {
    const output = outputOf(getAudioSession().currentRoute);
    const ways = getWays();
    known = ways.map(({name}) => name);
    const used = findUsed(ways, output);
    return ways.map(way => ({...way, selected: way === used}));
  },

  use: async name => {
    if (name !== SPEAKER) {
      // In the mode for pictures the phone sends to the loudspeaker what has no headset.
      prepareAudioSessionForCall(false);
      if (isIphone) {
        withInputs((inputs, choose) =>
          inputs
            .filter(one => (one.type === BUILT_IN ? IPHONE_EAR : one.name) === name)
            .forEach(choose),
        );
      }
    }
    setAudioSessionPortOverride(name === SPEAKER);
  },

  onChange: listener => {
    const subscription = addAudioRouteChangedListener(({currentRoute}) => {
      const before = known;
      known = getWays().map(({name}) => name);
      listener(outputOf(currentRoute) === EAR ? 'EARPIECE' : '', getRouteChange(before, known));
    });
    return () => subscription.remove();
  },
};
