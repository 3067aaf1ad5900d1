import {memo, type Ref, useImperativeHandle} from 'react';
import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import {FolderPermission, SessionPermission} from '@/core/permissions/permissionCodes';
import {SessionUserRole} from '@/core/permissions/roles';
import {isAlertOwnerAvailableSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useAlertHost} from '@/ui/components/buttons';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import type {SessionListEntry} from '../state/sessionListRecords';
import {sessionsFoldersSelector} from '../state/sessionsSelectors';
import {type CurrentFolder, mayMoveFrom} from './mayMoveFrom';
import {SessionActionSheet} from './SessionActionSheet';
import {useSessionActions} from './useSessionActions';

export type SessionActionSheetHandle = {openActionSheet: (session: SessionListEntry) => void};

type SheetOfSessionProps = {
  session: SessionListEntry;
  currentFolder: CurrentFolder;
  isSessionActionSheetVisible: boolean;
  closeSessionActionSheet: () => void;
};

const SheetOfSession = ({session, currentFolder, ...sheet}: SheetOfSessionProps) => {
  const currentUserId = useAppSelector(currentUserIdSelector);
  const folderList = useAppSelector(sessionsFoldersSelector);
  const isAlertOwnerAvailable = useAppSelector(isAlertOwnerAvailableSelector);
  const {skipInOffline} = useOffline();
  const [isMoveToVisible, openMoveTo, closeMoveTo] = useToggle();
  const actions = useSessionActions(session);
  const alertHost = useAlertHost(session.id);

  const isGuest = session.role === SessionUserRole.SessionGuest;
  const isOwner = session.owner.id === currentUserId;
  return (
    <SessionActionSheet
      {...sheet}
      {...actions}
      title={session.description}
      isDeletePermissionGranted={!isGuest && isOwner}
      isLeavePermissionGranted={!isGuest && !isOwner}
      isMoveToPermissionGranted={mayMoveFrom(currentFolder)}
      isMoveToEnabled={folderList.some(({userFolderPermissionsLevel}) =>
        userFolderPermissionSelector(userFolderPermissionsLevel, FolderPermission.MoveContent),
      )}
      isAlertHostAvailable={
        Boolean(isAlertOwnerAvailable) && session.permissions.includes(SessionPermission.AlertHost)
      }
      alertHost={alertHost}
      folderList={folderList}
      currentFolderId={currentFolder.id}
      isMoveToVisible={isMoveToVisible}
      openMoveTo={() => skipInOffline(openMoveTo)}
      closeMoveTo={closeMoveTo}
    />
  );
};

type SessionActionSheetContainerProps = {
  currentFolder: CurrentFolder;
  ref: Ref<SessionActionSheetHandle>;
};

/** One menu for all sessions of a list; the list opens it for one of them. */
export const SessionActionSheetContainer = memo(
  ({currentFolder, ref}: SessionActionSheetContainerProps) => {
    const [isVisible, openActionSheet, close, session] = useToggle<SessionListEntry>();
    useImperativeHandle(ref, () => ({openActionSheet}), [openActionSheet]);
    return (
      session && (
        <SheetOfSession
          session={session}
          currentFolder={currentFolder}
          isSessionActionSheetVisible={isVisible}
          closeSessionActionSheet={close}
        />
      )
    );
  },
);
