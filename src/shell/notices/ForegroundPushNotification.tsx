import type {ReactNode} from 'react';
import {ForegroundMessageContainer} from './ForegroundMessageContainer';
import type {ForegroundPushMessage} from './foregroundPushMessage';

type ForegroundPushNotificationProps = {
  message: ForegroundPushMessage | null;
  children: ReactNode;
  onClose: () => void;
};

export const ForegroundPushNotification = ({
  message,
  children,
  onClose,
}: ForegroundPushNotificationProps) => (
  <>
    {children}
    {message && (
      <ForegroundMessageContainer
        key={message.notificationMessageId}
        message={message}
        onClose={onClose}
      />
    )}
  </>
);
