/*
 * Answers yes-or-no questions about a session role from one table; the exported checks are the
 * same lookup bound to different rule names.
 */
import {SessionUserRole} from '@/core/permissions/roles';

type RoleRules = {canBeRemoved?: boolean; canBeChanged?: boolean; withHealthData?: boolean};

/**
 * Whatever is left out counts as false: Approver can be removed, but its role can't be changed.
 */
const rules: Partial<Record<number, RoleRules>> = {
  [SessionUserRole.Collaborator]: {canBeRemoved: true, canBeChanged: true},
  [SessionUserRole.Viewer]: {canBeRemoved: true, canBeChanged: true},
  [SessionUserRole.SessionGuest]: {canBeRemoved: true, canBeChanged: true, withHealthData: true},
  [SessionUserRole.Approver]: {canBeRemoved: true},
  [SessionUserRole.Labeler]: {canBeRemoved: true},
};

/**
 * A null or undefined role is looked up under -1, so callers needn't test for it first.
 */
const createCheck =
  (rule: keyof RoleRules) =>
  (role?: number | null): boolean =>
    rules[role ?? -1]?.[rule] ?? false;

// What others may do with a user of a session, by the user's role there
export const checkUserCanBeRemoved = createCheck('canBeRemoved');
export const checkUserRoleCanBeChanged = createCheck('canBeChanged');
export const checkUserWithHealthData = createCheck('withHealthData');
