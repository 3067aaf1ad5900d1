import {useCallback} from 'react';
import {setOfflineModeRequest, setOnlineModeRequest} from '@/core/actions/appActions';
import {askUser} from '@/core/helpers/askUser';
import {GO_ONLINE_ALERT_NAME, NEED_SYNC_MESSAGE} from '@/core/messages';
import {isConnectedSelector, isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {needSyncSelector} from '@/core/selectors/queuesSelectors';
import {useAppStore} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';

const NO_CONNECTION_MESSAGE = 'You need to have Internet connection to switch Offline Mode off.';

/**
 * Changes between offline and online work. An offline mode that the user chose stays on when the
 * network comes back. Captured work goes up only when the user says so.
 */
export const useOfflineModeSwitch = () => {
  const store = useAppStore();
  return useCallback(async () => {
    const state = store.getState();
    if (!isOfflineModeSelector(state)) {
      store.dispatch(setOfflineModeRequest({isLocked: true}));
      return;
    }
    if (!isConnectedSelector(state)) {
      showAlert('', NO_CONNECTION_MESSAGE);
      return;
    }
    const isStaying =
      needSyncSelector(state) &&
      (await askUser({
        title: GO_ONLINE_ALERT_NAME,
        message: NEED_SYNC_MESSAGE,
        answers: ['Continue Offline', 'Sync'],
      }));
    if (!isStaying) {
      store.dispatch(setOnlineModeRequest());
    }
  }, [store]);
};
