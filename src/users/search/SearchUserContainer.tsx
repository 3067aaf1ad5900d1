import {
  type Dispatch,
  type Ref,
  type SetStateAction,
  useEffect,
  useImperativeHandle,
  useMemo,
  useState,
} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import type {UserRole} from '@/core/permissions/roles';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {usersRequests} from '../usersRequests';
import {type FoundUser, getCandidates, getUserKey, toggleUser, type UserKey} from './foundUser';
import {SearchUserComponent} from './SearchUserComponent';

export type SearchUserHandle = {
  /** For callers that have used the choice. */
  cleanSelectedUsers: () => void;
};

/** What was typed, and who was chosen. */
export type UserSearch = {text: string; selected: FoundUser[]};
export const emptySearch: UserSearch = {text: '', selected: []};

export type SearchUserProps = {
  /** The caller's own state, for a page that can give way to another screen. */
  search?: [UserSearch, Dispatch<SetStateAction<UserSearch>>];
  /** Gives every row a button with this title, which picks its user. */
  actionName?: string;
  /** Never shown: those whom the caller has already, by `getUserKey`. */
  excludedUsersIds?: readonly UserKey[];
  isMultiselect?: boolean;
  /** For what takes accounts alone, not addresses. */
  isForAccountsOnly?: boolean;
  /** Opens the keyboard at once. */
  autoFocus?: boolean;
  contentId?: number;
  selectedUserRoles?: readonly UserRole[];
  /** Told the whole choice after each change of it. */
  onSelectedUsersChange?: (users: FoundUser[]) => void;
  ref?: Ref<SearchUserHandle>;
};

/** Finds people by name, e-mail address or phone number, and picks one or several of them. */
export const SearchUserContainer = ({
  search,
  actionName,
  excludedUsersIds,
  isMultiselect = false,
  isForAccountsOnly = false,
  autoFocus,
  contentId,
  selectedUserRoles,
  onSelectedUsersChange,
  ref,
}: SearchUserProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const ownSearch = useState(emptySearch);
  const [{text, selected}, changeSearch] = search ?? ownSearch;
  /** Null until there is an answer since the field was last empty. */
  const [found, setFound] = useState<FoundUser[] | null>(null);
  const [searchedText, setSearchedText] = useState('');
  const select = (choose: (users: FoundUser[]) => FoundUser[]) =>
    changeSearch(known => ({...known, selected: choose(known.selected)}));
  useImperativeHandle(ref, () => ({cleanSelectedUsers: () => select(() => [])}));

  useEffect(() => {
    onSelectedUsersChange?.(selected);
  }, [selected, onSelectedUsersChange]);

  // A list written anew at each drawing must not ask anew.
  const roles = selectedUserRoles?.join();
  useEffect(() => {
    if (text === '') {
      return;
    }
    let isLatest = true;
    const userRoles = roles ? roles.split(',').map(Number) : undefined;
    apiFetch(usersRequests.searchUsersRequest({name: text.trim(), userRoles, contentId}))
      .then(
        ({data}) => {
          if (isLatest) {
            setFound(getCandidates(data, text));
          }
        },
        failure => {
          dispatch(addNotification({text: getServiceMessage(failure)}));
          if (isLatest) {
            // Those on the screen were found by another text.
            setFound(null);
          }
        },
      )
      .finally(() => isLatest && setSearchedText(text));
    return () => {
      isLatest = false;
    };
  }, [text, roles, contentId, apiFetch, dispatch]);

  const candidates = useMemo(
    () => found?.filter(user => !(isForAccountsOnly && user.IsExternal)),
    [found, isForAccountsOnly],
  );
  const shown = useMemo(() => {
    const excluded = new Set(excludedUsersIds);
    return candidates?.filter(user => !excluded.has(getUserKey(user)));
  }, [candidates, excludedUsersIds]);

  return (
    <SearchUserComponent
      text={text}
      autoFocus={autoFocus}
      onChangeText={newText => {
        changeSearch(known => ({...known, text: newText}));
        if (newText === '') {
          setFound(null);
        }
      }}
      users={shown}
      isNobodyFound={candidates?.length === 0}
      isSearching={text !== searchedText && text !== ''}
      selectedKeys={new Set(selected.map(getUserKey))}
      isMultiselect={isMultiselect}
      actionName={actionName}
      onPick={user => select(users => (isMultiselect ? toggleUser(users, user) : [user]))}
    />
  );
};
