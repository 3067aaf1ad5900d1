import {FAKE_EMAIL_REGEXP} from '@/core/config/fakeEmail';
import {openNeedHelp} from '@/core/helpers/openNeedHelp';
import {routes} from '@/core/navigation/routes';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {useOfflineModeSwitch} from '@/ui/hooks/useOfflineModeSwitch';
import {SessionSettngsComponent} from './SessionSettngsComponent';
import {useChatMuteSwitch} from './useChatMuteSwitch';

/** What matters while working in a session. */
const SessionSettingsContainer = () => {
  const user = useAppSelector(userSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const {isChatEnabled, isOfflineAvailable, isVideoCallsEnabled} =
    useAppSelector(tenantSettingsSelector);
  const {isMuted, isSaving, onMutedChange} = useChatMuteSwitch();
  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});

  const hasChatNotifications = user?.NotificationsSettings?.ChatNotificationsEnabled !== false;
  return (
    <SessionSettngsComponent
      isOfflineAvailable={Boolean(isOfflineAvailable)}
      isOfflineMode={isOfflineMode}
      onOfflineChange={useOfflineModeSwitch()}
      isMuteShown={Boolean(isChatEnabled) && !FAKE_EMAIL_REGEXP.test(user?.Email ?? '')}
      isMuteDisabled={isOfflineMode || isSaving || !hasChatNotifications}
      isMuted={isMuted}
      onMutedChange={onMutedChange}
      isVideoCallsEnabled={Boolean(isVideoCallsEnabled)}
      onNeedHelp={openNeedHelp}
    />
  );
};

export default SessionSettingsContainer;
