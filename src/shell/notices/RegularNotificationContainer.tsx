import {useCallback, useEffect, useState} from 'react';
import {useAppDispatch} from '@/core/store/hooks';
import type {InAppNotification} from './inAppNotification';
import {removeRegularNotification} from './inAppNotificationsActions';
import {RegularNotification} from './RegularNotification';

/**
 * When the user first saw each notice. A menu that opens or closes draws them anew, in another window: that
 * must neither keep them longer nor sound again.
 */
const seenSince = new Map<string, number>();

/** What was covered by a message over everything has its full time again. */
export const forgetSeenNotices = () => seenSince.clear();

/** Its time counts from the moment when the user can read it, not from when it was put. */
export const RegularNotificationContainer = ({
  id,
  duration,
  text,
  sound,
  notificationCloseButton,
}: InAppNotification) => {
  const dispatch = useAppDispatch();
  const [isSeen] = useState(() => seenSince.has(id));
  const remove = useCallback(() => {
    seenSince.delete(id);
    dispatch(removeRegularNotification(id));
  }, [dispatch, id]);

  useEffect(() => {
    const now = performance.now();
    const since = seenSince.get(id) ?? now;
    seenSince.set(id, since);
    const timer = setTimeout(remove, since + duration - now);
    return () => clearTimeout(timer);
  }, [id, remove, duration]);

  return (
    <RegularNotification
      text={text}
      sound={sound && !isSeen}
      notificationCloseButton={notificationCloseButton}
      onClose={remove}
    />
  );
};
