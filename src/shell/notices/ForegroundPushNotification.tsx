import type {ReactNode} from 'react';
import {ErrorBoundary} from '@/ui/components/errors';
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
      <ErrorBoundary key={message.notificationMessageId} withLogs fallback={false}>
        <ForegroundMessageContainer message={message} onClose={onClose} />
      </ErrorBoundary>
    )}
  </>
);
