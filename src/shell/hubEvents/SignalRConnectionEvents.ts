import {useCallback, useEffect} from 'react';
import {signalRReconnected, signalRReconnecting} from '@/core/actions/appActions';
import {isSignalRConnectedSelector} from '@/core/selectors/appSettingsSelectors';
import {signalR} from '@/core/services';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';

/** Tells the app when the live connection breaks and when it has come back by itself. */
export const SignalRConnectionEvents = () => {
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector(isSignalRConnectedSelector);
  // The hub keeps a callback once: the same ones are handed over for each connection.
  const reconnectingHandler = useCallback(() => dispatch(signalRReconnecting()), [dispatch]);
  const reconnectedHandler = useCallback(() => dispatch(signalRReconnected()), [dispatch]);

  useEffect(() => {
    if (isConnected) {
      signalR.onReconnecting(reconnectingHandler);
      signalR.onReconnected(reconnectedHandler);
    }
  }, [isConnected, reconnectingHandler, reconnectedHandler]);
  return null;
};
