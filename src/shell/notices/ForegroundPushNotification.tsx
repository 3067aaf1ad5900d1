import type {ReactNode} from 'react';
import {Dispensable} from '@/ui/components/errors';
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
      <Dispensable key={message.notificationMessageId}>
        <ForegroundMessageContainer message={message} onClose={onClose} />
      </Dispensable>
    )}
  </>
);
