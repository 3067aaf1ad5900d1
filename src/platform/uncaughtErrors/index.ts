import type {OnUncaughtError} from './types';

type Handler = (error: unknown, isFatal?: boolean) => void;
type Tracking = {allRejections: boolean; onUnhandled(id: number, reason: unknown): void};
type Runtime = {
  ErrorUtils: {setGlobalHandler(handler: Handler): void};
  HermesInternal?: {enablePromiseRejectionTracker?(tracking: Tracking): void};
};

const {ErrorUtils, HermesInternal} = globalThis as unknown as Runtime;

/** There is one handler in the runtime, so it takes the place of the system's own. */
export const onUncaughtError: OnUncaughtError = listener => {
  let isListening = true;
  const tell = (error: unknown) => {
    if (isListening) {
      listener(error);
    }
  };
  ErrorUtils.setGlobalHandler(tell);
  // While the app is being developed React Native shows them itself; a finished app keeps silent.
  if (!__DEV__) {
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, reason) => tell(reason),
    });
  }
  return () => {
    isListening = false;
  };
};
