import {useCallback} from 'react';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {mayLoseWaitingWork} from '@/core/helpers/mayLoseWaitingWork';
import {isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppStore} from '@/core/store/hooks';

/**
 * Whoever signs out loses what was captured and hasn't reached the service. The returned function
 * runs such a step at once when nothing waits; otherwise only when the user says so.
 */
export const useLosingWorkGuard = () => {
  const store = useAppStore();
  return useCallback(
    async (leave: () => unknown) => {
      if (!(await mayLoseWaitingWork(store.getState()))) {
        return;
      }
      await leave();
      // A step that failed leaves the user signed in, and then nothing may be lost.
      if (!isLogedInSelector(store.getState())) {
        store.dispatch(discardWaitingWork());
      }
    },
    [store],
  );
};
