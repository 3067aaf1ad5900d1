/*
 * Lays out a form for sharing a folder: the choice of a role, the search for people and a button
 * that sends the invites. It keeps no state; the role, the loading flag and the disabled flag come
 * in as props, and each change goes out through a callback.
 */
import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {RoleSelect} from '@/users/invites/RoleSelect';
import {type FoundUser, SearchUser, type SearchUserHandle} from '@/users/search';
import type {FolderRoleOption} from './folderRoles';

type InviteToSessionFolderProps = {
  /**
   * Lays a spinner over the role and the search. The button lies outside that area and stays
   * visible, so it has its own flag, isInviteButtonDisabled.
   */
  isLoading: boolean;
  userRoles: FolderRoleOption[];
  selectedUserRole: FolderRoleOption;
  selectUserRole: (role: FolderRoleOption) => void;
  /**
   * Passed on to the search as the people it should leave out.
   */
  excludedUsersIds: number[];
  isInviteButtonDisabled: boolean;
  /**
   * Goes straight to SearchUser, so the owner of the ref can reach the search without this form in
   * between.
   */
  searchUserRef: Ref<SearchUserHandle>;
  onSelectedUsersChange: (users: FoundUser[]) => void;
  sendInvites: () => void;
};

export const InviteToSessionFolder = ({
  isLoading,
  userRoles,
  selectedUserRole,
  selectUserRole,
  excludedUsersIds,
  isInviteButtonDisabled,
  searchUserRef,
  onSelectedUsersChange,
  sendInvites,
}: InviteToSessionFolderProps) => (
  <>
    <View style={styles.content}>
      <RoleSelect
        userRoles={userRoles}
        value={selectedUserRole}
        onChange={selectUserRole}
        style={styles.role}
      />
      <SearchUser
        ref={searchUserRef}
        isMultiselect
        // Nobody without an account can be in a folder.
        isForAccountsOnly
        excludedUsersIds={excludedUsersIds}
        onSelectedUsersChange={onSelectedUsersChange}
      />
      {isLoading && <Spinner style={[StyleSheet.absoluteFill, styles.loading]} />}
    </View>
    <RaisedButton
      title="Send invites"
      disabled={isInviteButtonDisabled}
      onPress={sendInvites}
      containerStyle={styles.button}
    />
  </>
);

/**
 * The content takes all free height, which keeps the button at the bottom. The spinner fills that
 * content and has a background of its own, so the fields do not show through.
 */
const styles = StyleSheet.create({
  content: {flex: 1},
  role: {paddingHorizontal: 10, paddingVertical: 12},
  loading: {backgroundColor: palette.surface},
  button: {margin: 10},
});
