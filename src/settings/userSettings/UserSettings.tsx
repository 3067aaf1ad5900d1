import {ScrollView, StyleSheet, View} from 'react-native';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import HeaderComponent from '@/ui/components/headers';
import {HeaderSettingsControl} from '@/ui/components/headers/HeaderSettingsControl';
import {useInsets} from '@/ui/theme/useInsets';
import {AvatarManagerContainer} from '../avatar/AvatarManagerContainer';
import {SignatureSettingContainer} from '../signature/SignatureSettingContainer';
import {DeleteAccountContainer} from './DeleteAccountContainer';
import {MenuGroup, MenuItem} from './MenuGroup';

type UserSettingsProps = {
  isAccountDeletionEnabled: boolean;
  isSignatureShown: boolean;
  isOfflineMode: boolean;
  onBack: () => void;
  onLogout: () => void;
};

export const UserSettings = ({
  isAccountDeletionEnabled,
  isSignatureShown,
  isOfflineMode,
  onBack,
  onLogout,
}: UserSettingsProps) => {
  const {bottom} = useInsets();
  return (
    <View style={styles.screen}>
      <HeaderComponent title="Profile" goBack={onBack} rightComponent={<HeaderSettingsControl />} />
      <ScrollView
        contentContainerStyle={[styles.column, {paddingHorizontal: 16, paddingBottom: bottom + 10}]}
      >
        <AvatarManagerContainer />
        <MenuGroup>
          <MenuItem
            settingName="Profile details"
            iconName="account"
            isDisabled={isOfflineMode}
            onPress={() => navigateToRoute(routes.UserProfile)}
          />
          <MenuItem
            settingName="Manage account"
            iconName="lock-open-outline"
            onPress={() => navigateToRoute(routes.UserSettingsManageIdentityServerAccount)}
          />
        </MenuGroup>
        {isSignatureShown && <SignatureSettingContainer />}
        <MenuGroup>
          <MenuItem
            settingName="Log Out"
            iconName="exit-to-app"
            iconType="material"
            onPress={onLogout}
          />
        </MenuGroup>
        <MenuGroup color="#fdd">{isAccountDeletionEnabled && <DeleteAccountContainer />}</MenuGroup>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {width: '100%', maxWidth: 700, alignSelf: 'center'},
});
