/*
 * Tells, for an owner id, whether the current user may change something in the trash. The hook
 * reads four facts from the store and returns a function that passes them, with the owner id, to a
 * pure check.
 */
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {conferenceVisibleSelector} from '@/core/selectors/conferenceSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';

type Person = {
  userId?: number;
  isSessionOwner: boolean;
  /** The right to delete what is their own. */
  mayChangeOwn: boolean;
  isInConference: boolean;
};

/** With the right over their own things people act on those alone; the owner without it, on all. */
export const mayChangeDeleted = (
  {userId, isSessionOwner, mayChangeOwn, isInConference}: Person,
  ownerId: number,
) => {
  // A conference holds back everybody but the session owner.
  const mayActAtAll = isSessionOwner || (mayChangeOwn && !isInConference);
  // User 7 with the right passes for owner 7 but not for owner 8. A session owner without it
  // passes for both.
  return mayActAtAll && (!mayChangeOwn || ownerId === userId);
};

export const useTrashRights = () => {
  const userId = useAppSelector(currentUserIdSelector);
  const isSessionOwner = useAppSelector(contentSelector)?.ownerId === userId;
  const isInConference = Boolean(useAppSelector(conferenceVisibleSelector));
  const mayChangeOwn = useAppSelector(
    userSessionPermissionSelector(SessionPermission.DeleteOwnGalleryContent),
  );
  return (ownerId: number) =>
    mayChangeDeleted({userId, isSessionOwner, mayChangeOwn, isInConference}, ownerId);
};
