import type {NativeLibrary} from '../host';

/** Sound and films: they load at once and play without a sound. */
export const media: NativeLibrary = ({engine}) => {
  const {SharedObject} = engine.global.expo as {SharedObject: new () => object};

  class Player extends SharedObject {
    playing = false;
    currentTime = 0;
    duration = 3;
    isLoaded = true;

    play() {
      this.playing = true;
    }
    pause() {
      this.playing = false;
    }
    replace() {}
    remove() {}
    async seekTo(seconds: number) {
      this.currentTime = seconds;
    }
  }
  class AudioPlayer extends Player {}
  class VideoPlayer extends Player {}
  class Image extends SharedObject {}
  class AudioRecorder extends SharedObject {}

  return {
    ExpoAudio: {
      AudioPlayer,
      AudioRecorder,
      AudioPlaylist: AudioPlayer,
      AudioStream: AudioPlayer,
      setAudioModeAsync: async () => undefined,
    },
    ExpoVideo: {VideoPlayer, VideoThumbnail: Image},
    ExpoImage: {Image, prefetch: async () => true},
  };
};
