import {useEffect} from 'react';
import {openPushNotification} from '@/core/actions/appActions';
import {useAppDispatch} from '@/core/store/hooks';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {pushMessages} from '@/platform/pushMessages';

/** Follows a pressed push that brought the running app back. The start reads the one that began it. */
export const BackgroundPushNotificationsEvents = () => {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      pushMessages.onMessageOpened(({data}) => {
        dispatch(openPushNotification(externalTriggerFactory.forNotification(data)));
      }),
    [dispatch],
  );
  return null;
};
