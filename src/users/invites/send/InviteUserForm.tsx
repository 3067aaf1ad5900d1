import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {type FoundUser, SearchUser, type SearchUserHandle, type UserKey} from '../../search';
import {type Role, RoleSelect} from '../RoleSelect';

type InviteUserFormProps<Option extends Role> = {
  contentId?: number;
  isForAccountsOnly?: boolean;
  userRoles: Option[];
  selectedUserRole: Option;
  selectUserRole: (role: Option) => void;
  excludedUsersIds: UserKey[];
  searchUserRef: Ref<SearchUserHandle>;
  onSelectedUsersChange: (users: FoundUser[]) => void;
  isSendButtonDisabled: boolean;
  isLoading: boolean;
  inviteUsers: () => void;
};

/** Looks for people and invites them in one role. */
export const InviteUserForm = <Option extends Role>({
  contentId,
  isForAccountsOnly,
  userRoles,
  selectedUserRole,
  selectUserRole,
  excludedUsersIds,
  searchUserRef,
  onSelectedUsersChange,
  isSendButtonDisabled,
  isLoading,
  inviteUsers,
}: InviteUserFormProps<Option>) => (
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
        autoFocus
        contentId={contentId}
        isForAccountsOnly={isForAccountsOnly}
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
  role: {paddingHorizontal: 16, paddingVertical: 12},
  loading: {backgroundColor: palette.surface},
  button: {margin: 16},
});
