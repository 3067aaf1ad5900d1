/*
 * Checks how a folder's rights are read, compared and rewritten, with user 1 as the one who is
 * looking and user 4 as deleted. The first table covers the type derived from privacy and holders;
 * the rest starts from one loaded folder and tries different choices on it.
 */
import type {ContentUser} from '@/core/records/contentUser';
import {AccessType, getNewPermissions, isAccessChanged, readFolderAccess} from './folderAccess';

const user = (Id: number, more: Partial<ContentUser> = {}) =>
  ({Id, Name: `User ${Id}`, ...more}) as ContentUser;
const users = [user(1), user(2), user(3), user(4, {IsDeleted: true})];
const {Public, OnlyOwner, MultimpleUsers} = AccessType;

// In the third row user 1 is the only holder. The user's own entry doesn't count, so the type is
// still OnlyOwner.
it.each([
  {isPrivate: false, holders: [2], accessType: Public},
  {isPrivate: true, holders: [], accessType: OnlyOwner},
  {isPrivate: true, holders: [1], accessType: OnlyOwner},
  {isPrivate: true, holders: [1, 2], accessType: MultimpleUsers},
])('private $isPrivate, opened by $holders: $accessType', ({isPrivate, holders, accessType}) => {
  const entries = holders.map(UserId => ({UserId, Permissions: [1]}));
  expect(readFolderAccess(entries, users, 1, isPrivate).accessType).toBe(accessType);
});

describe('a folder that one of two others may open', () => {
  // User 3 has an entry without Permissions, which must read as no rights.
  const entries = [{UserId: 2, Permissions: [1, 7]}, {UserId: 3}];
  const loaded = readFolderAccess(entries, users, 1, true);
  const choose = (accessType: AccessType, ...ids: number[]) => ({
    accessType,
    userIds: new Set(ids),
  });

  it('offers the others who are still there', () => {
    expect(loaded.users.map(({id}) => id)).toEqual([2, 3]);
  });

  it.each([
    ['the same again', choose(MultimpleUsers, 2), false],
    ['one more', choose(MultimpleUsers, 3, 2), true],
    ['somebody else', choose(MultimpleUsers, 3), true],
    ['nobody', choose(OnlyOwner, 2), true],
  ])('%s: there is something to save: %#', (_, choice, isChanged) => {
    expect(isAccessChanged(loaded, choice)).toBe(isChanged);
  });

  it('gives and takes the right to open, and leaves other rights alone', () => {
    const rightsFor = (choice: ReturnType<typeof choose>) =>
      getNewPermissions(loaded, choice).map(({permissions}) => permissions);
    // User 2 starts with [1, 7]: the 1 is filtered out and appended again, hence [7, 1].
    expect(rightsFor(choose(MultimpleUsers, 2, 3))).toEqual([[7, 1], [1]]);
    expect(rightsFor(choose(OnlyOwner, 2, 3))).toEqual([[7], []]);
  });
});
