import type {LevelMeter, Recorder} from './types';

/** What the microphone is doing now. */
export type Capture = {
  /** In milliseconds */
  getPosition(): number;
  getLevel(): number;
  /** Lets go of the microphone, and puts what it heard into a file at the path, if one is given. */
  end(path?: string): Promise<void>;
};

const POSITION_PAUSE = 100;
const LEVEL_PAUSE = 250;

/** A capture that is asked to end while it still begins ends as soon as it has begun. */
const createMicrophone = (begin: () => Promise<Capture>, pause: number) => {
  type Running = {capture: Promise<Capture>; path?: string; timer?: ReturnType<typeof setInterval>};
  let running: Running | undefined;

  const stop = async () => {
    const ended = running;
    running = undefined;
    clearInterval(ended?.timer);
    const capture = await ended?.capture.catch(() => undefined);
    await capture?.end(ended?.path);
    return (capture && ended?.path) || null;
  };

  const start = async (report: (capture: Capture) => void, path?: string) => {
    await stop();
    const started: Running = {capture: begin(), path};
    running = started;
    const capture = await started.capture;
    if (running === started) {
      started.timer = setInterval(() => report(capture), pause);
    }
  };

  return {start, stop};
};

export const createRecorder = (begin: () => Promise<Capture>): Recorder => {
  const {start, stop} = createMicrophone(begin, POSITION_PAUSE);
  return {
    start: (path, onPosition) => start(capture => onPosition(capture.getPosition()), path),
    stop,
  };
};

export const createLevelMeter = (begin: () => Promise<Capture>): LevelMeter => {
  const {start, stop} = createMicrophone(begin, LEVEL_PAUSE);
  return {
    start: onLevel => start(capture => onLevel(capture.getLevel())),
    stop: async () => void (await stop()),
  };
};
