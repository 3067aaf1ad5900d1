export {type FoundUser, getUserKey, type UserKey} from './foundUser';
export {
  emptySearch,
  SearchUserContainer as SearchUser,
  type SearchUserHandle,
  type SearchUserProps,
} from './SearchUserContainer';
