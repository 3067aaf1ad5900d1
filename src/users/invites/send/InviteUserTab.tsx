import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {type FoundUser, SearchUser, type SearchUserHandle, type UserKey} from '../../search';
import {RoleSelect} from '../RoleSelect';
import type {InviteRoleOption} from '../useInviteRoles';

type InviteUserTabProps = {
  contentId: number;
  userRoles: InviteRoleOption[];
  selectedUserRole: InviteRoleOption;
  selectUserRole: (role: InviteRoleOption) => void;
  excludedUsersIds: UserKey[];
  searchUserRef: Ref<SearchUserHandle>;
  onSelectedUsersChange: (users: FoundUser[]) => void;
  isSendButtonDisabled: boolean;
  isLoading: boolean;
  inviteUsers: () => void;
};

export const InviteUserTab = ({
  contentId,
  userRoles,
  selectedUserRole,
  selectUserRole,
  excludedUsersIds,
  searchUserRef,
  onSelectedUsersChange,
  isSendButtonDisabled,
  isLoading,
  inviteUsers,
}: InviteUserTabProps) => (
  <View style={styles.tab}>
    <RoleSelect
      userRoles={userRoles}
      value={selectedUserRole}
      onChange={selectUserRole}
      style={styles.role}
    />
    <View style={styles.search}>
      <SearchUser
        ref={searchUserRef}
        isMultiselect
        contentId={contentId}
        excludedUsersIds={excludedUsersIds}
        onSelectedUsersChange={onSelectedUsersChange}
      />
      {isLoading && <Spinner style={[StyleSheet.absoluteFill, styles.loading]} />}
    </View>
    <RaisedButton
      title="Send invites"
      disabled={isSendButtonDisabled}
      onPress={inviteUsers}
      containerStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  tab: {flex: 1},
  search: {flex: 1},
  role: {paddingHorizontal: 10, paddingVertical: 12},
  loading: {backgroundColor: palette.surface},
  button: {margin: 10},
});
