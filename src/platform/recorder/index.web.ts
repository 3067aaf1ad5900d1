import {files} from '../files/index.web';
import {type Capture, createLevelMeter, createRecorder} from './createRecorder';

const SILENCE = -160;

/** The loudness of what the stream carries just now. */
const createListener = (stream: MediaStream) => {
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  context.createMediaStreamSource(stream).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);
  return {
    getLevel: () => {
      analyser.getFloatTimeDomainData(samples);
      const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
      return Math.max(SILENCE, 10 * Math.log10(power));
    },
    close: () => context.close(),
  };
};

const begin = async (): Promise<Capture> => {
  const stream = await navigator.mediaDevices.getUserMedia({audio: true});
  const listener = createListener(stream);
  const recording = new MediaRecorder(stream);
  const parts: Blob[] = [];
  recording.ondataavailable = ({data}) => parts.push(data);
  const isOver = new Promise(resolve => {
    recording.onstop = resolve;
  });
  recording.start();
  const startedAt = performance.now();
  return {
    getPosition: () => performance.now() - startedAt,
    getLevel: listener.getLevel,
    end: async path => {
      recording.stop();
      await isOver;
      for (const track of stream.getTracks()) {
        track.stop();
      }
      await listener.close();
      if (path) {
        const address = URL.createObjectURL(new Blob(parts, {type: recording.mimeType}));
        await files.copy(address, path).finally(() => URL.revokeObjectURL(address));
      }
    },
  };
};

export const recorder = createRecorder(begin);
export const levelMeter = createLevelMeter(begin);
