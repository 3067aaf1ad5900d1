import {AudioModule, AudioQuality, IOSOutputFormat, type RecordingOptions} from 'expo-audio';
import {Platform} from 'react-native';

/** AAC, as every phone and browser plays it. */
export const AUDIO_SETTINGS: RecordingOptions = {
  extension: '.aac',
  sampleRate: 44100,
  numberOfChannels: 1,
  bitRate: 64000,
  android: {outputFormat: 'aac_adts', audioEncoder: 'aac'},
  ios: {outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.MEDIUM},
  web: {},
};

/** It refuses to exist without the settings, and wants this phone's own beside the others. */
export const createNativeRecorder = (settings = AUDIO_SETTINGS) =>
  new AudioModule.AudioRecorder({
    ...settings,
    ...(Platform.OS === 'ios' ? settings.ios : settings.android),
  });
