import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {Spinner} from '@/ui/components/layout/Spinner';
import {palette} from '@/ui/theme/palette';
import {SearchUser, type SearchUserProps} from '../../search';
import {type Role, RoleSelect} from '../RoleSelect';

type InviteUserFormProps<Option extends Role> = Pick<
  SearchUserProps,
  'contentId' | 'isForAccountsOnly' | 'excludedUsersIds'
> & {
  search: NonNullable<SearchUserProps['search']>;
  userRoles: Option[];
  selectedUserRole: Option;
  selectUserRole: (role: Option) => void;
  isLoading: boolean;
  inviteUsers: () => void;
};

/** Looks for people and invites them in one role. */
export const InviteUserForm = <Option extends Role>({
  userRoles,
  selectedUserRole,
  selectUserRole,
  isLoading,
  inviteUsers,
  search,
  ...people
}: InviteUserFormProps<Option>) => (
  <View style={styles.tab}>
    <RoleSelect
      userRoles={userRoles}
      value={selectedUserRole}
      onChange={selectUserRole}
      style={styles.role}
    />
    <View style={styles.search}>
      <SearchUser {...people} search={search} isMultiselect autoFocus />
      {isLoading && <Spinner style={[StyleSheet.absoluteFill, styles.loading]} />}
    </View>
    <RaisedButton
      title="Send invites"
      disabled={search[0].selected.length === 0 || isLoading}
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
