import type {OnUncaughtError} from './types';

type Handler = (error: unknown, isFatal?: boolean) => void;
type Runtime = {ErrorUtils: {setGlobalHandler(handler: Handler): void}};

const {ErrorUtils} = globalThis as unknown as Runtime;

/** There is one handler in the runtime, so it takes the place of the system's own. */
export const onUncaughtError: OnUncaughtError = listener => {
  ErrorUtils.setGlobalHandler(error => listener(error));
  return () => ErrorUtils.setGlobalHandler(() => undefined);
};
