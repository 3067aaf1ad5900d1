import {recordingStateStatus} from '@/core/records/recording';

type Step = 'start' | 'pause' | 'continue';

type RecordingOptions = {
  icon: string;
  text: string;
  /** What a press on the first option does; nothing in some states. */
  step?: Step;
  canStop?: boolean;
};

const {READY, PROCESSING, PAUSE, PENDING, ERROR} = recordingStateStatus;

const options: Record<string, RecordingOptions> = {
  [READY]: {icon: 'record-circle', text: 'Start recording', step: 'start'},
  [PROCESSING]: {icon: 'pause-circle', text: 'Pause', step: 'pause', canStop: true},
  [PAUSE]: {icon: 'record-circle', text: 'Continue', step: 'continue', canStop: true},
  [PENDING]: {icon: 'record-circle', text: 'Processing...', canStop: true},
  [ERROR]: {icon: 'circle-off-outline', text: 'Error'},
};
const unknown: RecordingOptions = {icon: 'circle-off-outline', text: 'Unknown', canStop: true};

/** What the presenter may do, given how far the recording is. The service may know further states. */
export const getRecordingOptions = (status = ''): RecordingOptions => options[status] ?? unknown;

/** What the presenter is told of a new state. `settled` is the state that the last step began in. */
export const getRecordingNotice = (status?: string, settled?: string) => {
  switch (status) {
    case PROCESSING:
      // A pause or a stop that failed starts nothing.
      return settled === PROCESSING ? undefined : 'Recording is started';
    case PENDING:
      return settled === READY ? 'Recording is preparing' : undefined;
    case READY:
      // One that never came to run has nothing to stop.
      return settled === READY ? undefined : 'Recording is stopped';
    case ERROR:
      return 'Something went wrong... Try again';
    default:
      return undefined;
  }
};
