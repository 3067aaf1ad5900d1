import {
  AudioModule,
  AudioQuality,
  IOSOutputFormat,
  type RecordingOptions,
  setAudioModeAsync,
} from 'expo-audio';
import {Platform} from 'react-native';
import {holdAudioMode} from '../audio/audioMode';
import {files} from '../files';
import {type Capture, createLevelMeter, createRecorder} from './createRecorder';

/** AAC, as every phone and browser plays it. */
const AUDIO_SETTINGS: RecordingOptions = {
  extension: '.aac',
  sampleRate: 44100,
  numberOfChannels: 1,
  bitRate: 64000,
  android: {outputFormat: 'aac_adts', audioEncoder: 'aac'},
  ios: {outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.MEDIUM},
  web: {},
};

const SILENCE = -160;

const begin = (settings: RecordingOptions) => async (): Promise<Capture> => {
  const releaseMode = holdAudioMode();
  // It refuses to exist without the settings, and wants this phone's own beside the others.
  const recorder = new AudioModule.AudioRecorder({
    ...settings,
    ...(Platform.OS === 'ios' ? settings.ios : settings.android),
  });
  const letGo = async () => {
    recorder.release();
    releaseMode();
    // An iPhone that may record plays everything through the earpiece.
    await setAudioModeAsync({allowsRecording: false, playsInSilentMode: true});
  };
  try {
    await setAudioModeAsync({allowsRecording: true, playsInSilentMode: true});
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
