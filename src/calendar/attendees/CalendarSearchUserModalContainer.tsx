/*
 * Runs the user search in two modes and hands the chosen users to the caller. With multiselect the
 * choice is collected until the attach button is pressed; otherwise a choice is handed over at
 * once. Both ways end in handOver, which then clears the selection inside the search through its
 * ref. The roles set on the filter page flow back into the search as a prop.
 */
import {useCallback, useRef, useState} from 'react';
import {DEFAULT_SELECTED_ROLES} from '@/core/permissions/roles';
import {useLatest} from '@/ui/hooks/useLatest';
import {useToggle} from '@/ui/hooks/useToggle';
import type {FoundUser, SearchUserHandle} from '@/users/search';
import {CalendarSearchUserModalComponent} from './CalendarSearchUserModalComponent';
import {FilterUsersModalContainer} from './FilterUsersModalContainer';

type CalendarSearchUserModalProps = {
  title: string;
  /** Of the button in each row, where one user is chosen. */
  actionName?: string;
  isVisible: boolean;
  isMultiselect?: boolean;
  excludedUsersIds: number[];
  onSelectUser: (users: FoundUser[]) => void;
  close: () => void;
};

/** Finds one user or several. The page stays open for more. */
export const CalendarSearchUserModalContainer = ({
  title,
  actionName,
  isVisible,
  isMultiselect = false,
  excludedUsersIds,
  onSelectUser,
  close,
}: CalendarSearchUserModalProps) => {
  const search = useRef<SearchUserHandle>(null);
  const [selectedUsers, setSelectedUsers] = useState<FoundUser[]>([]);
  // Kept here, not in the filter page, because both the search and the filter need it.
  const [selectedUserRoles, setSelectedUserRoles] = useState(DEFAULT_SELECTED_ROLES);
  const [isFilterVisible, openFilter, closeFilter] = useToggle();
  // Callers may pass a new function at each render, one that closes over their current list. The
  // ref gives handOver the newest of them, so users added earlier aren't lost, while handOver
  // itself stays the same function.
  const latestSelect = useLatest(onSelectUser);

  const handOver = useCallback(
    (users: FoundUser[]) => {
      latestSelect.current(users);
      search.current?.cleanSelectedUsers();
    },
    [latestSelect],
  );
  const onSelectedUsersChange = useCallback(
    (users: FoundUser[]) => {
      // In multiselect an empty list is stored too, which disables the attach button. In the other
      // mode an empty list is ignored, so clearing the selection after a handover can't cause
      // another one.
      if (isMultiselect) {
        setSelectedUsers(users);
      } else if (users.length > 0) {
        handOver(users);
      }
    },
    [isMultiselect, handOver],
  );

  return (
    <CalendarSearchUserModalComponent
      title={title}
      isVisible={isVisible}
      close={() => {
        // The state outlives the closing while this component stays mounted, so the roles are put
        // back for the next search to start from the defaults.
        setSelectedUserRoles(DEFAULT_SELECTED_ROLES);
        close();
      }}
      openFilter={() => openFilter()}
      search={{
        ref: search,
        actionName,
        isMultiselect,
        excludedUsersIds,
        selectedUserRoles,
        onSelectedUsersChange,
      }}
      isAttachDisabled={selectedUsers.length === 0}
      onAttach={isMultiselect ? () => handOver(selectedUsers) : undefined}
    >
      <FilterUsersModalContainer
        isVisible={isFilterVisible}
        selectedUserRoles={selectedUserRoles}
        onSelectedUserRolesChange={setSelectedUserRoles}
        closeModal={closeFilter}
      />
    </CalendarSearchUserModalComponent>
  );
};
