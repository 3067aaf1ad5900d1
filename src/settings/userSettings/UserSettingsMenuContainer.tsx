import {useNavigation} from '@react-navigation/native';
import {logout} from '@/core/actions/loginActions';
import {goBack} from '@/core/navigation/navigationService';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {UserSettings} from './UserSettings';

export const UserSettingsMenuContainer = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const askBeforeLosingWork = useLosingWorkGuard();
  const {isAccountDeletionEnabled, isFormSignatureEnabled} = useAppSelector(tenantSettingsSelector);
  return (
    <UserSettings
      isAccountDeletionEnabled={Boolean(isAccountDeletionEnabled)}
      isSignatureShown={Boolean(isFormSignatureEnabled)}
      isOfflineMode={useAppSelector(isOfflineModeSelector)}
      onBack={() => {
        if (navigation.canGoBack()) {
          goBack();
        }
      }}
      onLogout={() => askBeforeLosingWork(() => dispatch(logout()))}
    />
  );
};
