import {type ReactNode, useEffect, useMemo, useRef, useState} from 'react';
import {
  ForegroundPushNotificationFilterContext,
  type PushFilter,
} from '@/core/notices/ForegroundPushNotificationFilterContext';
import {pushMessages} from '@/platform/pushMessages';
import {Dispensable} from '@/ui/components/errors';
import {ForegroundMessageContainer} from './ForegroundMessageContainer';
import {type ForegroundPushMessage, toForegroundPushMessage} from './foregroundPushMessage';
import {PushBannerContext} from './Notices';
import {useLocalForegroundPushNotification} from './useLocalForegroundPushNotification';

/** Shows a push that arrives while the app is in front, unless a screen keeps it back. */
export const ForegroundPushNotificationContainer = ({children}: {children: ReactNode}) => {
  const [message, setMessage] = useState<ForegroundPushMessage | null>(null);
  const filters = useRef<PushFilter[]>([]);
  const filterContext = useMemo(
    () => ({
      addFilter: (filter: PushFilter) => {
        filters.current = [...filters.current, filter];
        return () => {
          filters.current = filters.current.filter(one => one !== filter);
        };
      },
    }),
    [],
  );

  useEffect(
    () =>
      pushMessages.onMessage(push => {
        const next = toForegroundPushMessage(push);
        if (next && filters.current.every(isShown => isShown(next.externalTrigger))) {
          setMessage(next);
        }
      }),
    [],
  );
  useLocalForegroundPushNotification();

  const banner = message && (
    <Dispensable key={message.notificationMessageId}>
      <ForegroundMessageContainer message={message} onClose={() => setMessage(null)} />
    </Dispensable>
  );
  return (
    <ForegroundPushNotificationFilterContext.Provider value={filterContext}>
      <PushBannerContext value={banner}>{children}</PushBannerContext>
    </ForegroundPushNotificationFilterContext.Provider>
  );
};
