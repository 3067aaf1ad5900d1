import {useCallback} from 'react';
import {DISCARD_SYNC_HEADER_MESSAGE, DISCARD_SYNC_MESSAGE} from '@/core/messages';
import {hasWaitingWorkSelector} from '@/core/selectors/queuesSelectors';
import {useAppStore} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';

/**
 * Whoever signs out loses what was captured and hasn't reached the service. The returned function
 * runs such a step at once when nothing waits; otherwise only when the user says so.
 */
export const useLosingWorkGuard = () => {
  const store = useAppStore();
  return useCallback(
    (leave: () => void) => {
      if (!hasWaitingWorkSelector(store.getState())) {
        leave();
        return;
      }
      showAlert(DISCARD_SYNC_HEADER_MESSAGE, DISCARD_SYNC_MESSAGE, [
        {text: 'Yes', style: 'destructive', onPress: leave},
        {text: 'No', style: 'cancel'},
      ]);
    },
    [store],
  );
};
