import {useEffect} from 'react';
import {hubConnectionSelector} from '@/core/selectors/appSettingsSelectors';
import {signalR} from '@/core/services';
import {useAppSelector, useAppStore} from '@/core/store/hooks';

/** Has the hub tell of all that changes in these calendars. It forgets them with each connection. */
export const useCalendarUpdates = (ownerIds: number[]) => {
  const {getState} = useAppStore();
  const connection = useAppSelector(hubConnectionSelector);
  useEffect(() => {
    if (!connection) {
      return undefined;
    }
    for (const id of ownerIds) {
      void signalR.subscribeToCalendarUpdates(id);
    }
    return () => {
      if (hubConnectionSelector(getState()) === connection) {
        for (const id of ownerIds) {
          void signalR.unsubscribeFromCalendarUpdates(id);
        }
      }
    };
  }, [connection, ownerIds, getState]);
};
