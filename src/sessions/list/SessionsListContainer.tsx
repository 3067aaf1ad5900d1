import {useNavigation} from '@react-navigation/native';
import {type ReactNode, useCallback, useMemo, useRef, useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {openSession as openSessionAction} from '@/core/actions/sessionActions';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import {SessionCreatorContainer} from '../creation/SessionCreatorContainer';
import {useFoldersProps} from '../folders/foldersProps';
import type {SessionActionSheetHandle} from '../item/SessionActionSheetContainer';
import type {SessionListEntry} from '../state/sessionListRecords';
import {getSessionsFoldersRequest, updateSessions} from '../state/sessionsActions';
import {
  isCreateSessionAvailableSelector,
  isSessionsRefreshingSelector,
  sessionsListStatusSelector,
  sortedSessionsListSelector,
} from '../state/sessionsSelectors';
import {useOpenSession} from '../useOpenSession';
import {findSessions, toSearchable} from './findSessions';
import {SessionsList} from './SessionsList';

/** Room that an entry needs beside another one. */
const COLUMN_WIDTH = 300;

type SessionsListContainerProps = {additionalHeader: ReactNode; withGoBack?: boolean};

export const SessionsListContainer = (props: SessionsListContainerProps) => {
  const dispatch = useAppDispatch();
  const {isOfflineMode, skipInOffline} = useOffline();
  const {openSession} = useOpenSession();
  const {currentFolder} = useFoldersProps();
  const sessions = useAppSelector(sortedSessionsListSelector);
  const listStatus = useAppSelector(sessionsListStatusSelector);
  const isRefreshing = useAppSelector(isSessionsRefreshingSelector);
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const mayCreate = useAppSelector(isCreateSessionAvailableSelector(currentFolder));
  const navigation = useNavigation();
  const [searchText, setSearchText] = useState('');
  const {width} = useWindowDimensions();
  const sessionActionSheetRef = useRef<SessionActionSheetHandle>(null);

  const searchable = useMemo(
    () => toSearchable(sessions, currentFolder.id),
    [sessions, currentFolder.id],
  );
  const sessionsList = useMemo(
    () => findSessions(searchable, searchText),
    [searchable, searchText],
  );

  const onOpenSessionActionSheet = useCallback(
    (session: SessionListEntry) => sessionActionSheetRef.current?.openActionSheet(session),
    [],
  );

  const onRefresh = () =>
    skipInOffline(() => {
      dispatch(updateSessions());
      dispatch(getSessionsFoldersRequest());
    });

  const onCreateSession = (contentId?: number, isToOpen?: boolean) => {
    // A user who has gone to another screen meanwhile stays there.
    if (contentId && isToOpen && navigation.isFocused()) {
      dispatch(openSessionAction({contentId}));
    }
  };

  const renderList = (createSession: () => void, isCreating: boolean) => (
    <SessionsList
      {...props}
      createSession={mayCreate ? createSession : undefined}
      isCreating={isCreating}
      sessionsNavbarTitle={sessionsNavbarTitle}
      currentFolder={currentFolder}
      sessionsList={sessionsList}
      numColumns={Math.max(1, Math.floor(width / COLUMN_WIDTH))}
      searchText={searchText}
      onSearch={setSearchText}
      // Offline no request is sent, so no answer will end the spinner.
      listStatus={listStatus !== 'known' && isOfflineMode ? 'failed' : listStatus}
      isRefreshing={isRefreshing || isCreating}
      onRefresh={onRefresh}
      openSession={openSession}
      onOpenSessionActionSheet={onOpenSessionActionSheet}
      sessionActionSheetRef={sessionActionSheetRef}
    />
  );
  return (
    <SessionCreatorContainer
      currentFolderId={currentFolder.id}
      onCreate={onCreateSession}
      render={renderList}
    />
  );
};
