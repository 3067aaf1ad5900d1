/*
 * Makes the user's picture the opener of the account menu. Three entries call functions from the
 * props, while "Profile" navigates by itself. "Switch tenant" depends on a flag in the tenant
 * settings, which `HasTenantSettings` reads from the store; until the settings have come the flag
 * is undefined and the entry stays out.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {CurrentUser} from '@/core/records/currentUser';
import {palette} from '@/ui/theme/palette';
import AvatarWithInitials from '../display/AvatarWithInitials';
import Icon, {communityIcon, type IconSettings} from '../display/Icon';
import Text from '../display/Text';
import {DropDown, DropDownItem} from '../dropDownMenu';
import {HasTenantSettings} from './HasTenantSettings';

type HeaderAvatarProps = {
  /**
   * With null nothing is drawn, neither picture nor menu.
   */
  currentUser: CurrentUser | null;
  onOpenSettings: () => void;
  onSwitchTenant: () => void;
  /**
   * Called directly by the press, with no question asked here: a caller that wants to protect
   * unsaved work must ask before it logs out.
   */
  onLogout: () => void;
  /**
   * Goes to the avatar's container, not to the menu.
   */
  style?: StyleProp<ViewStyle>;
};

type EntryProps = {title: string; icon: IconSettings; onPress: () => void};

/**
 * `color` and `size` stand after the spread, so they win over the same settings in `icon` and the
 * entries keep one look. The title may shrink, so a long one gives way beside the icon.
 */
const Entry = ({title, icon, onPress}: EntryProps) => (
  <DropDownItem onPress={onPress}>
    <View style={styles.entry}>
      <Icon {...icon} color={palette.text} size={20} />
      <Text style={styles.entryTitle}>{title}</Text>
    </View>
  </DropDownItem>
);

/** The signed-in user's picture; it opens the account menu. */
export const HeaderAvatarComponent = ({
  currentUser,
  onOpenSettings,
  onSwitchTenant,
  onLogout,
  style,
}: HeaderAvatarProps) =>
  currentUser && (
    <DropDown
      alignRight
      accessibilityLabel="Account menu"
      component={
        <AvatarWithInitials
          title={currentUser.Name}
          source={{uri: currentUser.AvatarUrl}}
          size={35}
          titleStyle={styles.initials}
          containerStyle={style}
        />
      }
    >
      <Entry
        title="Settings"
        icon={{name: 'settings-outline', type: 'ionicon'}}
        onPress={onOpenSettings}
      />
      <Entry
        title="Profile"
        icon={communityIcon('account-cog-outline')}
        onPress={() => navigateToRoute(routes.UserSettings)}
      />
      <HasTenantSettings condition={settings => settings.isSwitchTenantFeatureEnabled}>
        <Entry
          title="Switch tenant"
          icon={communityIcon('account-details-outline')}
          onPress={onSwitchTenant}
        />
      </HasTenantSettings>
      <Entry title="Log out" icon={{name: 'exit-to-app', type: 'material'}} onPress={onLogout} />
    </DropDown>
  );

const styles = StyleSheet.create({
  initials: {fontSize: 15, fontWeight: '700'},
  entry: {flexDirection: 'row', alignItems: 'center', gap: 10},
  entryTitle: {flexShrink: 1, fontSize: 15},
});
