import {useCallback, useEffect} from 'react';
import {useAppDispatch} from '@/core/store/hooks';
import type {InAppNotification} from './inAppNotification';
import {removeRegularNotification} from './inAppNotificationsActions';
import {RegularNotification} from './RegularNotification';

/** Its time counts from the moment when the user can read it, not from when it was put. */
export const RegularNotificationContainer = ({
  id,
  duration,
  text,
  sound,
  notificationCloseButton,
}: InAppNotification) => {
  const dispatch = useAppDispatch();
  const remove = useCallback(() => dispatch(removeRegularNotification(id)), [dispatch, id]);

  useEffect(() => {
    const timer = setTimeout(remove, duration);
    return () => clearTimeout(timer);
  }, [remove, duration]);

  return (
    <RegularNotification
      text={text}
      sound={sound}
      notificationCloseButton={notificationCloseButton}
      onClose={remove}
    />
  );
};
