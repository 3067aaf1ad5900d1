/*
 * Reads the signed-in user, the tenant's feature flags and the storage choice from the store and
 * hands them to AppSettngsComponent as plain props. Changes go the other way through callbacks: a
 * new storage is dispatched here, while offline mode, chat notifications and the removal of backup
 * media each have a hook of their own. No state is kept in this component.
 */
import {setTenantStorage} from '@/core/actions/appActions';
import {FAKE_EMAIL_REGEXP} from '@/core/config/fakeEmail';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {openNeedHelp} from '@/core/helpers/openNeedHelp';
import {
  isOfflineModeSelector,
  tenantSettingsSelector,
  tenantStorageListSelector,
  tenantStorageSelector,
} from '@/core/selectors/appSettingsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useOfflineModeSwitch} from '@/ui/hooks/useOfflineModeSwitch';
import {AppSettngsComponent} from './AppSettngsComponent';
import {useChatNotificationsSwitch} from './useChatNotificationsSwitch';
import {useRemoveBackupMediaData} from './useRemoveBackupMediaData';

/** What the user chooses for this phone, and whether chats send notifications. */
const AppSettingsContainer = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(userSelector);
  // These flags decide which rows appear. They are passed through Boolean below, so a missing flag
  // hides its row.
  const {isChatEnabled, isOfflineAvailable, isVideoCallsEnabled} =
    useAppSelector(tenantSettingsSelector);
  const {isProcessingBackupMediaData, handleRemoveBackupMediaData} = useRemoveBackupMediaData();

  // Several props are filled by hook calls inside this JSX. They must run on every render in the
  // same order, so an early return above or a condition around one of them would break the rules
  // of hooks.
  return (
    <AppSettngsComponent
      tenantStorage={useAppSelector(tenantStorageSelector)}
      tenantStorageList={useAppSelector(tenantStorageListSelector)}
      onChangeTenantStorageHandler={storage => dispatch(setTenantStorage(storage))}
      isOfflineAvailable={Boolean(isOfflineAvailable)}
      isOfflineMode={useAppSelector(isOfflineModeSelector)}
      onOfflineChange={useOfflineModeSwitch()}
      isChatNotificationsOptionShown={
        Boolean(isChatEnabled) && !FAKE_EMAIL_REGEXP.test(user?.Email ?? '')
      }
      isChatNotificationsEnabled={Boolean(user?.NotificationsSettings?.ChatNotificationsEnabled)}
      onChangeChatNotificationsOption={useChatNotificationsSwitch()}
      isVideoCallsEnabled={Boolean(isVideoCallsEnabled)}
      isProcessingBackupMediaData={isProcessingBackupMediaData}
      handleRemoveBackupMediaData={handleRemoveBackupMediaData}
      onNeedHelp={openNeedHelp}
      isLogFileAvailable={Boolean(getGlobalConfig()?.enableFileLogging)}
    />
  );
};

export default AppSettingsContainer;
