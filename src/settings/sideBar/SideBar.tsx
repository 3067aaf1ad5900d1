/*
 * Lays out the side bar: the user on top, two groups of entries below, and the tenant's banner and
 * subdomain at the foot. It holds no state and reads everything but permissions from its props. A
 * press goes out through a callback, either with a route or as a request such as logging out, and
 * the parent decides what happens. Tenant settings decide which optional entries appear and what
 * some are called, while the entry for the whole tenant's sessions depends on a permission.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {type RouteName, routes} from '@/core/navigation/routes';
import {HasUserTenantPermission} from '@/core/permissions/HasUserPermission';
import {TenantPermission} from '@/core/permissions/permissionCodes';
import type {TenantSettings} from '@/core/records/tenantSettings';
import {ClearButton} from '@/ui/components/buttons';
import TenantBanner from '@/ui/components/cachedImage/TenantBanner';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {MenuGroup, MenuItem} from './MenuItem';

type SideBarProps = {
  /** A blank while nobody's record is there. */
  userName: string;
  userEmail: string;
  /**
   * Without an address, null or empty, no source is passed and the avatar has just the name to go
   * by.
   */
  avatarUrl?: string | null;
  /**
   * The badge appears from 1 upwards. Comparing with 0 gives false and not the number itself,
   * which React Native would refuse to draw outside a Text.
   */
  notificationsCount: number;
  /**
   * Partial, so a setting may be missing: a missing flag hides its entry, and a missing title
   * falls back to a default.
   */
  tenantSettings: Partial<TenantSettings>;
  tenantSubdomain: string | null;
  isUpdateAvailable: boolean;
  /**
   * Gets the route of the pressed entry. Closing the drawer is left to the receiver.
   */
  onNavigate: (route: RouteName) => void;
  onNeedHelp: () => void;
  /**
   * Called straight from the press; a question about unsaved work has to be asked by the receiver.
   */
  onLogout: () => void;
  /**
   * Can be reached only while an update is available, since its button isn't drawn otherwise.
   */
  onOpenStore: () => void;
};

/**
 * Shows the number as it is, without an upper limit; the badge grows with its digits.
 */
const Count = ({count}: {count: number}) => (
  <View style={styles.badge}>
    <Text style={styles.badgeText}>{count}</Text>
  </View>
);

export const SideBar = ({
  userName,
  userEmail,
  avatarUrl,
  notificationsCount,
  tenantSettings,
  tenantSubdomain,
  isUpdateAvailable,
  onNavigate,
  onNeedHelp,
  onLogout,
  onOpenStore,
}: SideBarProps) => {
  // An empty title counts as missing too, hence no ??. The name is used twice: 'Classes' gives the
  // entries 'Classes' and 'All Classes', and no title gives 'Sessions' and 'All Sessions'.
  const sessionsTitle = tenantSettings.sessionsNavbarTitle || 'Sessions';
  return (
    <SafeAreaView edges={['top', 'left']} style={styles.bar}>
      <ScrollView contentContainerStyle={styles.column}>
        <View>
          <View style={styles.user}>
            <AvatarWithInitials
              title={userName}
              source={avatarUrl ? {uri: avatarUrl} : undefined}
              size={80}
              titleStyle={styles.initials}
            />
            <Text heading={3} numberOfLines={2} style={styles.userName}>
              {userName}
            </Text>
            <Text numberOfLines={1} style={styles.userEmail}>
              {userEmail}
            </Text>
          </View>
          <MenuGroup>
            <MenuItem title={sessionsTitle} onPress={() => onNavigate(routes.Sessions)} />
            <MenuItem
              title="Notifications"
              badge={notificationsCount > 0 && <Count count={notificationsCount} />}
              onPress={() => onNavigate(routes.Notifications)}
            />
            {tenantSettings.isCalendarEnabled && (
              <MenuItem title="Calendar" onPress={() => onNavigate(routes.Calendar)} />
            )}
            {tenantSettings.isTrainingMaterialsEnabled && (
              <MenuItem
                title={tenantSettings.trainingMaterialsTitle || 'Training materials'}
                onPress={() => onNavigate(routes.TrainingMaterialsTile)}
              />
            )}
            <MenuItem title="Need Help?" onPress={onNeedHelp} />
          </MenuGroup>
          <MenuGroup>
            <HasUserTenantPermission permission={TenantPermission.AllSessionsAccess}>
              <MenuItem
                title={`All ${sessionsTitle}`}
                onPress={() => onNavigate(routes.TenantSessions)}
              />
            </HasUserTenantPermission>
            <MenuItem
              title="Log out"
              icon={<Icon type="material-community" name="power-standby" size={20} color="#000" />}
              onPress={onLogout}
            />
          </MenuGroup>
        </View>
        <View style={styles.foot}>
          {tenantSettings.bannerUrl && (
            <TenantBanner url={tenantSettings.bannerUrl} style={styles.banner} />
          )}
          <Text numberOfLines={1} style={styles.subdomain}>
            {tenantSubdomain}
          </Text>
          {isUpdateAvailable && (
            <ClearButton title="New version is available" onPress={onOpenStore} />
          )}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
};

/**
 * The column grows to at least the height of the bar and spreads its two parts, so the foot sits
 * at the bottom when the entries are few and scrolls along when they are many. The badge is at
 * least as wide as it is high, with a radius of half that, so one digit gets a circle and longer
 * numbers a pill.
 */
const styles = StyleSheet.create({
  bar: {flex: 1, backgroundColor: '#fff'},
  column: {flexGrow: 1, justifyContent: 'space-between'},
  user: {alignItems: 'center', paddingTop: 28, paddingHorizontal: 16},
  initials: {fontSize: 36},
  userName: {marginTop: 14, textAlign: 'center'},
  userEmail: {marginTop: 4, opacity: 0.8},
  badge: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: '#FF3B30',
  },
  badgeText: {fontSize: 12, fontWeight: '600', color: '#fff'},
  foot: {alignItems: 'center', paddingTop: 24, paddingBottom: 20},
  banner: {height: 100, marginBottom: 8},
  subdomain: {fontSize: 12, opacity: 0.8},
});
