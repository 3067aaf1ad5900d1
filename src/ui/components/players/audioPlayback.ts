export type AudioPlayback = {
  isPlaying: boolean;
  isLoading: boolean;
  /** The end was reached, and the user has neither started again nor moved the slider since. */
  isEnded: boolean;
  /** The position shown, in seconds. */
  playSeconds: number;
  /** In seconds; 0 until a length is known. */
  duration: number;
};

export const idlePlayback: AudioPlayback = {
  isPlaying: false,
  isLoading: false,
  isEnded: false,
  playSeconds: 0,
  duration: 0,
};

export type AudioEvent =
  | {type: 'started' | 'paused' | 'ended' | 'moved' | 'loadStarted' | 'failed' | 'disabled'}
  | {type: 'loaded' | 'lengthGiven'; duration: number}
  | {type: 'progressed' | 'seeked'; position: number};

export const audioPlaybackReducer = (state: AudioPlayback, event: AudioEvent): AudioPlayback => {
  switch (event.type) {
    case 'started':
      return {...state, isPlaying: true, isEnded: false};
    case 'paused':
      return {...state, isPlaying: false};
    case 'moved':
      return {...state, isEnded: false};
    case 'ended':
      return {...state, isPlaying: false, isEnded: true, playSeconds: state.duration};
    case 'loadStarted':
      return {...state, isLoading: true};
    case 'failed':
      return {...state, isLoading: false, isPlaying: false};
    case 'disabled':
      return {...idlePlayback, duration: state.duration};
    case 'loaded':
      // The length that the caller gave stays: files of voice messages often tell a wrong one.
      return {...state, isLoading: false, duration: state.duration || event.duration};
    case 'lengthGiven':
      return {...state, duration: event.duration};
    case 'progressed':
      return state.isEnded ? state : {...state, playSeconds: Math.max(0, event.position)};
    case 'seeked':
      return {...state, playSeconds: event.position};
  }
};
