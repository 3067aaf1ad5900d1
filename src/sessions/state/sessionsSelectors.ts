import {createSelector} from '@reduxjs/toolkit';
import {
  checkUserPermission,
  userFolderPermissionSelector,
} from '@/core/permissions/permissionChecks';
import {FolderPermission, TenantPermission} from '@/core/permissions/permissionCodes';
import {
  isBillingEnabledSelector,
  tenantSettingsSelector,
} from '@/core/selectors/appSettingsSelectors';
import {userTenantPermissionsLevelSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {sortSessions} from './sortSessions';

export const sessionsListSelector = (state: RootState) => state.sessions.sessions;
export const sortedSessionsListSelector = createSelector(sessionsListSelector, sortSessions);
export const sessionsListStatusSelector = ({
  sessions: {sessions, sessionsListStatus},
}: RootState) => (sessions.length > 0 ? 'known' : sessionsListStatus);
export const isSessionsRefreshingSelector = (state: RootState) =>
  state.sessions.isSessionsRefreshing;
/** From the user's wish to open it again until the list tells what came of it. */
export const isActivatingSelector =
  (sessionId: number) =>
  (state: RootState): boolean =>
    sessionId in state.sessions.activations;

export const sessionsFoldersSelector = (state: RootState) => state.sessions.sessionsFolders;
export const isSessionFoldersOpenSelector = (state: RootState) =>
  state.sessions.isSessionsFoldersOpen;

export const sessionsSettingsSelector = (state: RootState) => state.sessionsSettings;

/** Over the limit a new session waits for an administrator. */
export const isWithinCreationLimitSelector = (state: RootState): boolean => {
  const settings = sessionsSettingsSelector(state);
  const {UserSessionCreationLimit: limit, UserSessionCreatedNumberTimes: created} = settings;
  return (
    !isBillingEnabledSelector(state) ||
    Boolean(settings.UserSessionCreationLimitUnlimited) ||
    (limit !== undefined && created !== undefined && limit >= created)
  );
};

const mayCreateSessionsSelector = createSelector(
  userTenantPermissionsLevelSelector,
  tenantSettingsSelector,
  (permissions, {isProMode}) =>
    checkUserPermission(permissions, TenantPermission.CreateSessions) && Boolean(isProMode),
);

type FolderToCreateIn = {
  /** The main list, which isn't a folder and asks for no right of its own. */
  isMainFolder?: boolean;
  userFolderPermissionsLevel?: number[];
};

export const isCreateSessionAvailableSelector =
  ({isMainFolder, userFolderPermissionsLevel}: FolderToCreateIn) =>
  (state: RootState): boolean =>
    mayCreateSessionsSelector(state) &&
    (isMainFolder ||
      userFolderPermissionSelector(userFolderPermissionsLevel, FolderPermission.CreateSessions));
