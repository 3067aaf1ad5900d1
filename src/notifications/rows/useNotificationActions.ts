import {useCallback} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import type {RemoveFromFeed} from '../externalNotificationsActions';
import type {NotificationAction} from './notificationRows';

/** Carries out what the user chose for a notification, or says why it can't be. */
export const useNotificationActions = (onRemove: RemoveFromFeed) => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  return useCallback(
    (action: NotificationAction) =>
      skipInOffline(() => {
        const failure = [addNotification({text: APP_DEFAULT_ERROR_MESSAGE})];
        for (const step of action(onRemove) ?? failure) {
          dispatch(step);
        }
      }),
    [dispatch, skipInOffline, onRemove],
  );
};
