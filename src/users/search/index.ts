export {type FoundUser, getUserKey, type UserKey} from './foundUser';
export {SearchUserContainer as SearchUser, type SearchUserHandle} from './SearchUserContainer';
