import {useCallback} from 'react';
import {useStore} from 'react-redux';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import type {RootState} from '@/core/store/rootReducer';

/**
 * Runs work under a notice that covers the screen and offers "Cancel", which aborts the work's signal:
 * a poor network can take minutes for a picture.
 */
export const useCancellableWork = () => {
  const store = useStore<RootState>();
  return useCallback(
    async <Result>(text: string, work: (signal: AbortSignal) => Promise<Result>) => {
      const cancel = new AbortController();
      store.dispatch(addNotification({text, isPrimary: true, closeTitle: 'Cancel'}));
      const unsubscribe = store.subscribe(() => {
        if (!store.getState().notifications.primaryNotification) {
          unsubscribe();
          cancel.abort();
        }
      });
      try {
        return await work(cancel.signal);
      } finally {
        unsubscribe();
        if (!cancel.signal.aborted) {
          store.dispatch(removePrimaryNotification());
        }
      }
    },
    [store],
  );
};
