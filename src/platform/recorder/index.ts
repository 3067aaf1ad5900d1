import {type RecordingOptions, setAudioModeAsync} from 'expo-audio';
import {Platform} from 'react-native';
import {holdAudioMode, setAudioMode} from '../audio/audioMode';
import {files} from '../files';
import {type Capture, createLevelMeter, createRecorder} from './createRecorder';
import {AUDIO_SETTINGS, createNativeRecorder} from './nativeRecorder';

const SILENCE = -160;

/** Only an iPhone needs a mode to record. Android's would put a call that was just answered on the loudspeaker. */
const setRecordingMode = Platform.OS === 'ios' ? setAudioModeAsync : setAudioMode;

const begin = (settings: RecordingOptions) => async (): Promise<Capture> => {
  const releaseMode = holdAudioMode();
  const recorder = createNativeRecorder(settings);
  const letGo = async () => {
    recorder.release();
    releaseMode();
    // An iPhone that may record plays everything through the earpiece.
    await setAudioMode({allowsRecording: false, playsInSilentMode: true});
  };
  try {
    await setRecordingMode({allowsRecording: true, playsInSilentMode: true});
    await recorder.prepareToRecordAsync(settings);
    recorder.record();
  } catch (failure) {
    await letGo();
    throw failure;
  }
  // An iPhone whose sound starts anew prepares another file, and what was said is in this one.
  const {uri} = recorder;
  return {
    getPosition: () => recorder.getStatus().durationMillis,
    getLevel: () => recorder.getStatus().metering ?? SILENCE,
    end: async path => {
      try {
        await recorder.stop();
        // Android says nothing of a recording that ended before its first sound.
        if (path && (await files.size(uri ?? '')) === 0) {
          throw new Error('Nothing was recorded');
        }
        if (uri) {
          await (path ? files.move(uri, path) : files.remove(uri));
        }
      } finally {
        await letGo();
      }
    },
  };
};

export const recorder = createRecorder(begin(AUDIO_SETTINGS));
export const levelMeter = createLevelMeter(
  begin({...AUDIO_SETTINGS, sampleRate: 22050, isMeteringEnabled: true}),
);
