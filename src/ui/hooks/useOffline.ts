import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {
  UNAVAILABLE_ACTION_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
} from '@/core/messages';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';

export type SkipInOffline = <Result>(action?: () => Result, message?: string) => Result | undefined;

/**
 * `skipInOffline` runs a user's action only while the client is online; offline it says so in a
 * notice. Only a tenant that allows offline work gets the screen's own words: the others have no
 * offline mode to switch off.
 */
export const useOffline = () => {
  const store = useAppStore();
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const isOfflineAvailable = useAppSelector(isOfflineAvailableForTenantSelector);

  const skipInOffline: SkipInOffline = useCallback(
    (action, message) => {
      const state = store.getState();
      if (!isOfflineModeSelector(state)) {
        return action?.();
      }
      const text = isOfflineAvailableForTenantSelector(state)
        ? message || UNAVAILABLE_ACTION_MESSAGE
        : UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK;
      store.dispatch(addNotification({text}));
    },
    [store],
  );

  return {isOfflineMode, isOfflineAvailable, skipInOffline};
};
