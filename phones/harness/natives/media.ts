import {randomUUID} from 'node:crypto';
import {writeFileSync} from 'node:fs';
import {fileURLToPath} from 'node:url';
import type {NativeLibrary} from '../host';
import {needPermission} from './permissions';

type RecordingSettings = {extension?: string; sampleRate?: number};

/** Sound and films: they load at once and play without a sound. */
export const media: NativeLibrary = ({device, engine}) => {
  type Emitter = {emit(event: string, detail: unknown): void; release(): void};
  const {SharedObject} = engine.global.expo as {SharedObject: new () => Emitter};

  class Player extends SharedObject {
    playing = false;
    currentTime = 0;
    duration = 3;
    isLoaded = true;

    play() {
      this.setPlaying(true);
    }
    pause() {
      this.setPlaying(false);
    }
    /** The app hears of it as of everything else that a player does: a little later. */
    setPlaying(isPlaying: boolean) {
      if (this.playing !== isPlaying) {
        this.playing = isPlaying;
        device.sounding[isPlaying ? 'add' : 'delete'](this);
        const tell = (detail: unknown) => this.emit('playbackStatusUpdate', detail);
        setTimeout(() => engine.enter(tell, this.currentStatus), 1);
      }
    }
    replace() {}
    remove() {}
    override release() {
      device.sounding.delete(this);
      super.release();
    }
    get currentStatus() {
      const {playing, currentTime, duration, isLoaded} = this;
      const timeControlStatus = playing ? 'playing' : 'paused';
      const rest = {didJustFinish: false, error: null};
      return {playing, timeControlStatus, currentTime, duration, isLoaded, ...rest};
    }
    async seekTo(seconds: number) {
      this.currentTime = seconds;
    }
  }
  /** An iPhone's sound ends for the whole app with the last of these. */
  const keepers = new Set<object>();
  let interruptionMode: string | undefined;
  /** Until the call has ended. What mixes with others asks for no turn. */
  const isHeldBack = () =>
    device.system === 'android' &&
    device.soundMode === 'call' &&
    interruptionMode !== 'mixWithOthers';

  class AudioPlayer extends Player {
    constructor(
      readonly source: unknown,
      _updateInterval: number,
      readonly keepsSoundOn: boolean,
    ) {
      super();
    }
    override play() {
      if (this.keepsSoundOn) {
        keepers.add(this);
      }
      if (this.source && !isHeldBack()) {
        super.play();
      }
    }
    override release() {
      if (keepers.delete(this) && keepers.size === 0) {
        device.soundMode = 'off';
      }
      super.release();
    }
  }
  class VideoPlayer extends Player {}
  class Image extends SharedObject {}

  class AudioRecorder extends SharedObject {
    uri = '';
    startedAt = 0;

    constructor({extension, sampleRate}: RecordingSettings) {
      super();
      if (!extension || !sampleRate) {
        throw new Error('Failed to create recorder');
      }
    }
    getAvailableInputs() {
      return [{name: 'Microphone', type: 'MicrophoneBuiltIn', uid: 'built-in'}];
    }
    setInput() {}
    async prepareToRecordAsync({extension}: RecordingSettings) {
      this.uri = device.addressOf(`cache/${randomUUID()}${extension}`);
    }
    record() {
      needPermission(device, 'microphone');
      this.startedAt = Date.now();
    }
    getStatus() {
      return {durationMillis: this.startedAt && Date.now() - this.startedAt};
    }
    async stop() {
      writeFileSync(fileURLToPath(this.uri), 'sound');
      this.startedAt = 0;
    }
  }

  return {
    ExpoAudio: {
      AudioPlayer,
      AudioRecorder,
      AudioPlaylist: AudioPlayer,
      AudioStream: AudioPlayer,
      setAudioModeAsync: async (mode: {interruptionMode?: string}) => {
        interruptionMode = mode.interruptionMode ?? interruptionMode;
        device.soundMode = 'media';
      },
    },
    ExpoVideo: {VideoPlayer, VideoThumbnail: Image},
    ExpoImage: {
      Image,
      prefetch: async () => true,
      clearDiskCache: async () => true,
      clearMemoryCache: async () => true,
    },
  };
};
