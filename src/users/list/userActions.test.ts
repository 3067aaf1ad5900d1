/*
 * Runs getUserActions as a pure function on table rows, first with the full rights and then
 * without those to invite and change roles, where no role and no removal may be left. A separate
 * case covers health data.
 */
import {SessionUserRole} from '@/core/permissions/roles';
import {getUserActions} from './userActions';

const {Approver, Collaborator, Owner, SessionGuest, Viewer} = SessionUserRole;

const rights = {
  mayInvite: true,
  mayChangeRoles: true,
  maySeeHealthData: false,
  isHealthDataShown: true,
  isGuestRoleEnabled: true,
};

it.each([
  [Collaborator, {}, [Viewer, SessionGuest], true],
  [Viewer, {isPresenter: true}, [Collaborator, SessionGuest], false],
  [Approver, {}, [], true],
  [Owner, {}, [], false],
  [Viewer, {IsAccountDeleted: true}, [], true],
])('role %s, %j: can become %j, can be removed: %s', (Role, more, newRoles, isRemoveAvailable) => {
  // The row's extras go into both the user and the tile, so one column can set a flag of either:
  // IsAccountDeleted is read from the user, isPresenter from the tile.
  const user = {Id: 1, Name: 'Ann', IsOwner: false, Role, ...more};
  const tile = {user, isPresenter: false, isOwnTile: false, ...more};
  expect(getUserActions(tile, rights)).toMatchObject({newRoles, isRemoveAvailable});
  const withoutRights = {...rights, mayInvite: false, mayChangeRoles: false};
  expect(getUserActions(tile, withoutRights)).toMatchObject({
    newRoles: [],
    isRemoveAvailable: false,
  });
});

it('guests see their own health data', () => {
  const user = {Id: 1, Name: 'Gus', IsOwner: false, Role: SessionGuest};
  // maySeeHealthData is false in these rights, so isOwnTile alone decides the answer here.
  const isAvailable = (isOwnTile: boolean) =>
    getUserActions({user, isPresenter: false, isOwnTile}, rights).isHealthDataAvailable;
  expect([isAvailable(true), isAvailable(false)]).toEqual([true, false]);
});
