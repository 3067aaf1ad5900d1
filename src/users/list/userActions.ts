/*
 * Combines a user's role and state with the viewer's rights into the entries of a menu. It is a
 * pure function: the role checks come from sessionRoleRules, and every entry needs both the role
 * and the rights to agree.
 */
import {SessionUserRole} from '@/core/permissions/roles';
import type {ContentUser} from '@/core/records/contentUser';
import {
  checkUserCanBeRemoved,
  checkUserRoleCanBeChanged,
  checkUserWithHealthData,
} from '../sessionRoleRules';

/** What the signed-in user and the tenant allow. */
export type UserItemRights = {
  mayInvite: boolean;
  mayChangeRoles: boolean;
  maySeeHealthData: boolean;
  isHealthDataShown: boolean;
  isGuestRoleEnabled: boolean;
};

type Tile = {user: ContentUser; isPresenter: boolean; isOwnTile: boolean};

/** What the menu of one user offers. */
export const getUserActions = ({user, isPresenter, isOwnTile}: Tile, rights: UserItemRights) => {
  const {Role: role, IsAccountDeleted: isAccountDeleted} = user;
  const mayChangeRole =
    rights.mayChangeRoles && checkUserRoleCanBeChanged(role) && !isAccountDeleted;
  // The current role is filtered out below: a Viewer is offered Collaborator, and SessionGuest if
  // that role is enabled.
  const offeredRoles = [
    SessionUserRole.Collaborator,
    SessionUserRole.Viewer,
    ...(rights.isGuestRoleEnabled ? [SessionUserRole.SessionGuest] : []),
  ];
  // Deletion blocks role changes and health data, but not removal.
  return {
    newRoles: mayChangeRole ? offeredRoles.filter(offered => offered !== role) : [],
    isHealthDataAvailable:
      !isAccountDeleted &&
      checkUserWithHealthData(role) &&
      rights.isHealthDataShown &&
      (rights.maySeeHealthData || isOwnTile),
    isRemoveAvailable: checkUserCanBeRemoved(role) && rights.mayInvite && !isPresenter,
  };
};
