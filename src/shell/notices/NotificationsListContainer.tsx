import {useEffect} from 'react';
import {removePrimaryNotification} from '@/core/actions/noticeActions';
import {lazyScreen, preloadScreen} from '@/core/navigation/lazyScreen';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Dispensable} from '@/ui/components/errors';
import {PrimaryNotification} from './PrimaryNotification';

/** Its animations need a large library, which must not hold up the main screen. */
const NotificationsList = lazyScreen(() => import('./NotificationsList'));

/** Draws the notices over the screens: the primary one alone, or else the regular ones. */
export const NotificationsListContainer = () => {
  const dispatch = useAppDispatch();
  const {primaryNotification, regularNotificationsList} = useAppSelector(
    state => state.notifications,
  );
  useEffect(() => void preloadScreen(NotificationsList), []);
  if (primaryNotification) {
    const {id, text, sound, notificationCloseButton, closeTitle} = primaryNotification;
    return (
      <Dispensable key={id}>
        <PrimaryNotification
          text={text}
          sound={sound}
          notificationCloseButton={notificationCloseButton}
          closeTitle={closeTitle}
          onClose={() => dispatch(removePrimaryNotification())}
        />
      </Dispensable>
    );
  }
  return regularNotificationsList.length > 0 ? (
    <NotificationsList notifications={regularNotificationsList} />
  ) : null;
};
