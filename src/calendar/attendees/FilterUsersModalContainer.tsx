/*
 * Keeps the ticks of the role filter as names and turns them into roles when the page closes. An
 * effect copies the roles from the parent into the ticks; toggling changes only the local names;
 * apply converts them back and reports them.
 */
import {useEffect, useState} from 'react';
import {
  getUserRoleNamesFromUserRoles,
  getUserRoleNamesList,
  getUserRolesFromUserRoleNames,
  type UserRole,
} from '@/core/permissions/roles';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {comparePrimitiveArrays} from './comparePrimitiveArrays';
import {FilterUsersModal} from './FilterUsersModal';

type FilterUsersModalContainerProps = {
  isVisible: boolean;
  selectedUserRoles: UserRole[];
  onSelectedUserRolesChange: (roles: UserRole[]) => void;
  closeModal: () => void;
};

/** Limits a search to the users of some roles. What is ticked counts when the page closes. */
export const FilterUsersModalContainer = ({
  isVisible,
  selectedUserRoles,
  onSelectedUserRolesChange,
  closeModal,
}: FilterUsersModalContainerProps) => {
  const guestName = useAppSelector(tenantSettingsSelector).guestRoleDisplayName;
  const allNames = getUserRoleNamesList(guestName);
  const [names, setNames] = useState(allNames);
  // Runs again when the parent replaces the roles, such as with the defaults as the search closes,
  // so the ticks follow. A changed guest name also renames the ticked entry.
  useEffect(
    () => setNames(getUserRoleNamesFromUserRoles(selectedUserRoles, guestName)),
    [selectedUserRoles, guestName],
  );

  const apply = () => {
    const roles = getUserRolesFromUserRoleNames(names, guestName);
    // Unticking a role and ticking it again moves its name to the end. The comparison ignores
    // order, so such a round trip doesn't give the parent a new array and with it a changed
    // search.
    if (!comparePrimitiveArrays(roles, selectedUserRoles)) {
      onSelectedUserRolesChange(roles);
    }
    closeModal();
  };

  return (
    <FilterUsersModal
      isVisible={isVisible}
      allNames={allNames}
      selectedNames={names}
      onToggle={name =>
        setNames(names.includes(name) ? names.filter(one => one !== name) : [...names, name])
      }
      onToggleAll={() => setNames(names.length < allNames.length ? allNames : [])}
      onClose={apply}
    />
  );
};
