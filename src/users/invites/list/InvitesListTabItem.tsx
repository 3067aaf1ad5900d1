import {formatRelative} from 'date-fns/formatRelative';
import {StyleSheet, View} from 'react-native';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import MenuIcon from '@/ui/components/display/MenuIcon';
import {BaseListItem} from '@/ui/components/sheets';
import {getSessionRoleName} from '../../sessionRoleName';
import {getInviteState, type InviteState, type SessionInvite} from '../sessionInvite';

const badges: Record<InviteState, {name: string; color: string; label: string}> = {
  accepted: {name: 'check-circle-outline', color: '#2e7d32', label: 'Accepted'},
  expired: {name: 'clock-time-four-outline', color: '#c62828', label: 'Expired'},
  pending: {name: 'clock-time-four-outline', color: 'rgb(0, 100, 250)', label: 'Pending'},
};

/** "Yesterday at 4:10 PM", "Last Monday at 9:00 AM", "03/02/2026" */
const toCalendarText = (date: string) => {
  const text = formatRelative(new Date(date), new Date());
  return text.charAt(0).toUpperCase() + text.slice(1);
};

type InvitesListTabItemProps = {
  invite: SessionInvite;
  openMenu: (invite: SessionInvite) => void;
};

export const InvitesListTabItem = ({invite, openMenu}: InvitesListTabItemProps) => {
  const {sessionGuestRoleDisplayName} = useAppSelector(tenantSettingsSelector);
  const {recipientName, identityProtected, createdOn} = invite;
  const {label, name, color} = badges[getInviteState(invite)];
  const roleName = getSessionRoleName(invite.role, sessionGuestRoleDisplayName);
  const sentLines = `Invited${identityProtected ? ' with password' : ''}\n${toCalendarText(createdOn)}`;
  const roleLine = roleName && `as ${roleName}`;
  return (
    <BaseListItem bottomDivider>
      <View>
        <AvatarWithInitials
          title={recipientName}
          source={{uri: invite.recipientAvatarUrl}}
          isDeletedAvatar={invite.isRecipientAccountDeleted}
          isDecoration
        />
        <Icon
          type="material-community"
          name={name}
          size={15}
          color="#fff"
          accessibilityLabel={label}
          containerStyle={[styles.badge, {backgroundColor: color}]}
        />
      </View>
      <BaseListItem.Content>
        <BaseListItem.Title numberOfLines={1}>{recipientName}</BaseListItem.Title>
        <BaseListItem.Subtitle numberOfLines={2}>{sentLines}</BaseListItem.Subtitle>
        {roleLine !== '' && (
          <BaseListItem.Subtitle numberOfLines={1}>{roleLine}</BaseListItem.Subtitle>
        )}
      </BaseListItem.Content>
      <MenuIcon
        accessibilityLabel={`Menu of ${recipientName}`}
        containerStyle={styles.menu}
        onPress={() => openMenu(invite)}
      />
    </BaseListItem>
  );
};

const styles = StyleSheet.create({
  menu: {width: 35, height: 35},
  badge: {position: 'absolute', top: -4, right: -4, padding: 2, borderRadius: 10},
});
