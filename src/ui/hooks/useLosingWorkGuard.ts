import {useCallback} from 'react';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {mayLoseWaitingWork} from '@/core/helpers/mayLoseWaitingWork';
import {useAppStore} from '@/core/store/hooks';

/**
 * Whoever signs out loses what was captured and hasn't reached the service. The returned function
 * runs such a step at once when nothing waits; otherwise only when the user says so.
 */
export const useLosingWorkGuard = () => {
  const store = useAppStore();
  return useCallback(
    async (leave: () => void) => {
      if (await mayLoseWaitingWork(store.getState())) {
        store.dispatch(discardWaitingWork());
        leave();
      }
    },
    [store],
  );
};
