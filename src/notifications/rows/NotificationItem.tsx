import {memo} from 'react';
import {isNotificationLeavingSelector} from '@/core/selectors/externalNotificationsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {ExternalNotification} from '../records/externalNotification';
import {NotificationPrototype} from './NotificationPrototype';
import {getNotificationRow, type NotificationAction} from './notificationRows';

type NotificationItemProps = {
  notification: ExternalNotification;
  isMainPageNotification: boolean;
  onAct: (action: NotificationAction) => void;
  onOpenActionSheet: (notification: ExternalNotification) => void;
};

/** One notification, drawn and acting as its kind does. */
export const NotificationItem = memo(
  ({notification, isMainPageNotification, onAct, onOpenActionSheet}: NotificationItemProps) => {
    const {iconName, subIconName, press, menu} = getNotificationRow(notification);
    const isLeaving = useAppSelector(isNotificationLeavingSelector(notification.notificationId));
    return (
      <NotificationPrototype
        isMainPageNotification={isMainPageNotification}
        notification={notification}
        iconName={iconName}
        subIconName={subIconName}
        disabled={!press}
        isLeaving={isLeaving}
        onPress={() => press && onAct(press)}
        onOpenActionSheet={menu && (() => onOpenActionSheet(notification))}
      />
    );
  },
);
