import type {ReactNode} from 'react';
import {VoipNotificationsManagerContainer} from '@/conference/voip/VoipNotificationsManagerContainer';
import {BackupMediaServiceContainer} from '@/forms/answering/offlineMedia/BackupMediaServiceContainer';
import {SyncProcessingWrapperContainer} from '@/pages/upload/progress/SyncProcessingWrapperContainer';
import {Dispensable} from '@/ui/components/errors';
import {NoticesContext, NoticesPlace} from '@/ui/components/sheets/NoticesPlace';
import {AppEventHandler} from '../hubEvents/AppEventHandler';
import {ForegroundPushNotificationContainer} from '../notices/ForegroundPushNotificationContainer';
import {Notices} from '../notices/Notices';

/** The later ones lie above the earlier ones. */
const companions = {
  VoipNotificationsManagerContainer,
  AppEventHandler,
  NoticesPlace,
  SyncProcessingWrapperContainer,
  BackupMediaServiceContainer,
};

/**
 * What lives beside the screens for as long as somebody is signed in, whichever screen is in front.
 * One that fails is missing from then on; the screens and the others go on.
 */
export const MainAppWrapper = ({children}: {children: ReactNode}) => (
  <NoticesContext value={Notices}>
    <ForegroundPushNotificationContainer>
      {children}
      {Object.entries(companions).map(([name, Companion]) => (
        <Dispensable key={name}>
          <Companion />
        </Dispensable>
      ))}
    </ForegroundPushNotificationContainer>
  </NoticesContext>
);
