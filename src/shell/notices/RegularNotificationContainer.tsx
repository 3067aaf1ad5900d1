import {useCallback, useEffect} from 'react';
import {useAppDispatch} from '@/core/store/hooks';
import {useIsInFront} from '@/ui/hooks/useIsInFront';
import type {InAppNotification} from './inAppNotification';
import {removeRegularNotification, seeRegularNotification} from './inAppNotificationsActions';
import {RegularNotification} from './RegularNotification';

/**
 * Its time counts from the moment when the user can read it, not from when it was put. A menu that opens or
 * closes draws it anew, in another window: that neither keeps it longer nor sounds again.
 */
export const RegularNotificationContainer = ({
  id,
  duration,
  seenAt,
  text,
  sound,
  notificationCloseButton,
}: InAppNotification) => {
  const dispatch = useAppDispatch();
  const remove = useCallback(() => dispatch(removeRegularNotification(id)), [dispatch, id]);
  const isInFront = useIsInFront();

  useEffect(() => {
    if (!isInFront) {
      return undefined;
    }
    if (seenAt === undefined) {
      dispatch(seeRegularNotification({id, seenAt: performance.now()}));
      return undefined;
    }
    const timer = setTimeout(remove, seenAt + duration - performance.now());
    return () => clearTimeout(timer);
  }, [dispatch, id, isInFront, seenAt, remove, duration]);

  return (
    <RegularNotification
      text={text}
      sound={sound}
      notificationCloseButton={notificationCloseButton}
      onClose={remove}
    />
  );
};
