/*
 * Passes the page's uncaught errors and unhandled rejections to a listener until the returned
 * function is called.
 */
import type {OnUncaughtError} from './types';

export const onUncaughtError: OnUncaughtError = listener => {
  // Without an error object, the message stands in.
  const onError = ({error, message}: ErrorEvent) => listener(error ?? message);
  const onRejection = ({reason}: PromiseRejectionEvent) => listener(reason);
  addEventListener('error', onError);
  addEventListener('unhandledrejection', onRejection);
  return () => {
    removeEventListener('error', onError);
    removeEventListener('unhandledrejection', onRejection);
  };
};
