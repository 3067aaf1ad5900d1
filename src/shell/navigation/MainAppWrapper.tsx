import type {ReactNode} from 'react';
import {VoipNotificationsManagerContainer} from '@/conference/VoipNotificationsManagerContainer';
import {BackupMediaServiceContainer} from '@/forms/answering/offlineMedia/BackupMediaServiceContainer';
import {SyncProcessingWrapperContainer} from '@/pages/upload/progress/SyncProcessingWrapperContainer';
import {NoticesContext, NoticesPlace} from '@/ui/components/sheets/NoticesPlace';
import {AppEventHandler} from '../hubEvents/AppEventHandler';
import {ForegroundPushNotificationContainer} from '../notices/ForegroundPushNotificationContainer';
import {NotificationsListContainer} from '../notices/NotificationsListContainer';

/**
 * What lives beside the screens for as long as somebody is signed in, whichever screen is in front.
 * The later ones lie above the earlier ones.
 */
export const MainAppWrapper = ({children}: {children: ReactNode}) => (
  <NoticesContext value={NotificationsListContainer}>
    <ForegroundPushNotificationContainer>{children}</ForegroundPushNotificationContainer>
    <VoipNotificationsManagerContainer />
    <AppEventHandler />
    <NoticesPlace />
    <SyncProcessingWrapperContainer />
    <BackupMediaServiceContainer />
  </NoticesContext>
);
