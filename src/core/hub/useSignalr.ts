import {useCallback, useEffect} from 'react';
import {isSignalRConnectedSelector} from '@/core/selectors/appSettingsSelectors';
import {signalR} from '@/core/services';
import {useAppSelector} from '@/core/store/hooks';
import type {HubEventHandler} from './SignalRBase';
import type {SignalrEvent} from './signalrEvents';

/**
 * Listens to a hub event while the screen is shown. The first handler stays until one of the
 * dependencies changes, so name all that it reads.
 */
export const useSignalr = (
  event: SignalrEvent,
  handler: HubEventHandler,
  dependencies: readonly unknown[] = [],
) => {
  const isConnected = useAppSelector(isSignalRConnectedSelector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them
  const stableHandler = useCallback(handler, dependencies);

  useEffect(() => {
    if (!isConnected) {
      return;
    }
    signalR.on(event, stableHandler);
    return () => signalR.off(event, stableHandler);
  }, [event, stableHandler, isConnected]);
};
