import {memo} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {PERMISSONS_ERROR} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {checkDeviceConferencePermissions} from '@/core/permissions/devicePermissions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import {GoToCallButton} from './GoToCallButton';

/** The way into the session's call, in the headers of the session's screens. */
export const GoToCallButtonContainer = memo(() => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  const mayStartCalls = useAppSelector(userSessionPermissionSelector(SessionPermission.StartCalls));
  const {isVideoCallsEnabled} = useAppSelector(tenantSettingsSelector);

  const startCall = () =>
    skipInOffline(async () => {
      if (await checkDeviceConferencePermissions()) {
        navigateToRoute(routes.SessionPreCall, {isStartAsPresenter: true});
      } else {
        dispatch(addNotification({text: PERMISSONS_ERROR, notificationCloseButton: true}));
      }
    });

  return (
    <GoToCallButton
      isOpenCallButtonVisible={useAppSelector(isStartedContentSelector)}
      isStartCallButtonVisible={mayStartCalls && Boolean(isVideoCallsEnabled)}
      onOpenCall={() => navigateToRoute(routes.SessionCall)}
      onStartCall={startCall}
    />
  );
});
